'use strict';
// A phone shows its keyboard only for a field of the page's own. It lies unseen where the game has its own.

const Keyboard = {
    field: document.getElementById('field'),
    text: '', // with which it was opened

    begin() {
        const { field } = this;
        // All of it anew: suggestions change whole words, and a word may be longer than what the game takes of it.
        field.oninput = ({ isComposing }) => {
            if (!isComposing) field.value = this.withoutRefused(field.value);
            _TypeText(allocateUTF8('\r' + field.value));
        };
        field.onblur = () => _IsTextWanted() && _TypeText(allocateUTF8('\n')); // the player has put the keyboard away
        for (const kind of ['keydown', 'keypress', 'keyup'])
            field.addEventListener(kind, event => {
                event.stopPropagation(); // SDL would take the letters away from it
                if (event.key === 'Enter') field.blur();
            });
    },
    /// A finger leaves there. The game calls `open` if that taps one of its fields.
    lookFor(x, y) {
        this.field.style.inset = `${y}px auto auto ${x}px`; // the phone keeps it in view
        _LookForText(...Phone.inPicture(x, y));
    },
    /// To go on with this text. 0 letters: as many as she likes.
    async open(text, mostLetters) {
        const { field } = this;
        field.maxLength = mostLetters || 1000;
        field.value = this.text = text;
        field.focus();
        for (let frames = 0; frames < 3 || _IsTextWanted(); ++frames) await new Promise(requestAnimationFrame); // the game hears of the tap later
        field.blur();
    },
    /// Unseen, five smileys would leave no room for a name.
    withoutRefused(text) {
        return [...text].filter(letter => this.text.includes(letter) || _HasLetter(letter.codePointAt())).join('');
    },
};
