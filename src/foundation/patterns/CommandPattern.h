#pragma once

#include <memory>
#include <vector>

namespace Game::Scripts::CommandPattern {

/// Something that can be done.
class ICommand {
public:
    virtual ~ICommand() = default;
    virtual void Execute() = 0;
};

/// Something that can be taken back.
class IUndoableCommand : public ICommand {
public:
    virtual void Undo() = 0;
};

/// Does commands, and remembers those that can be taken back.
class Invoker {
public:
    void ExecuteCommand(std::shared_ptr<ICommand> command) {
        command->Execute();
        if (auto undoable = std::dynamic_pointer_cast<IUndoableCommand>(std::move(command)))
            done.push_back(std::move(undoable));
    }
    /// Takes the latest one back; nothing when there is none.
    void Undo() {
        if (done.empty()) return;
        auto latest = std::move(done.back());
        done.pop_back();
        latest->Undo();
    }

private:
    std::vector<std::shared_ptr<IUndoableCommand>> done;
};

} // namespace Game::Scripts::CommandPattern
