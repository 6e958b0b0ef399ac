#include "engine/home/VideoFile.h"

#include "engine/draw/Picture.h"
#include "engine/home/desktop/Decoder.h"
#include "engine/scene/Scene.h"

#include <atomic>
#include <future>

namespace Engine {

constexpr int longestSide = 2048;               // pixels; larger pictures are made smaller
constexpr int spareColumns = 32;                // the converter writes whole blocks of pixels
constexpr double usualRate = 25;                // pictures a second, where a file doesn't say
constexpr const char* longestWait = "15000000"; // microseconds without a byte from the web
constexpr const char* formats = "matroska,webm,mov,mp4,ogg,avi"; // none of them names other files

namespace {

FFmpegOwned<AVFormatContext> Open(const std::string& source, const std::atomic<bool>& isGivenUp) {
    const FFmpeg& av = FFmpeg::Get();
    const bool isWeb = source.starts_with("http://") || source.starts_with("https://");
    const std::string address = isWeb || source.starts_with("file://") ? source : "file:" + source;
    AVDictionary* options = nullptr;
    av.av_dict_set(&options, "protocol_whitelist", isWeb ? "http,https,tcp,tls" : "file", 0);
    av.av_dict_set(&options, "format_whitelist", formats, 0);
    av.av_dict_set(&options, "tls_verify", "1", 0);
    av.av_dict_set(&options, "rw_timeout", longestWait, 0);

    AVFormatContext* opened = av.avformat_alloc_context();
    opened->interrupt_callback = {[](void* flag) { return int(*static_cast<std::atomic<bool>*>(flag)); },
                                  const_cast<std::atomic<bool>*>(&isGivenUp)};
    const int result = av.avformat_open_input(&opened, address.c_str(), nullptr, &options);
    av.av_dict_free(&options);
    FFmpegChecked(result);
    FFmpegOwned<AVFormatContext> file(opened);
    FFmpegChecked(av.avformat_find_stream_info(opened, nullptr));
    return file;
}

/// Made on a thread of its own: already the libraries take a while to load.
class Film {
public:
    Film(const std::string& source, const std::atomic<bool>& isGivenUp);

    int width = 0, height = 0;
    double length = 0; ///< s
    std::string sound;

    void Rewind();
    bool MoveTo(double seconds);
    void Paint(Texture& texture);

private:
    const FFmpeg& av = FFmpeg::Get();
    std::optional<Decoder> pictures;
    FFmpegOwned<AVFrame> present{av.av_frame_alloc()}, next{av.av_frame_alloc()};
    bool hasNext = false;
    double tick = 0;   ///< s, in which the file counts
    int64_t start = 0; ///< ticks
    FFmpegOwned<SwsContext> converter;
    std::vector<Texture::Pixel> converted;

    double SecondsOf(int64_t ticks) const { return (double(ticks) - double(start)) * tick; }

    void Step() {
        std::swap(present, next);
        hasNext = pictures->Next(*next);
    }

    /// Hands each packet to its decoder, and gives the ticks of the last picture.
    int64_t ReadAll(AVFormatContext& file, int pictureStream, int soundStream) {
        std::optional<Decoder> sounds;
        if (soundStream >= 0) sounds.emplace(*file.streams[soundStream]);
        int64_t last = 0;
        for (;;) {
            FFmpegOwned<AVPacket> packet(av.av_packet_alloc());
            const int result = av.av_read_frame(&file, packet.get());
            if (result == AVERROR_EOF) break;
            FFmpegChecked(result);
            if (packet->stream_index == pictureStream) {
                last = std::max({last, packet->pts, packet->dts});
                pictures->Add(std::move(packet));
            } else if (packet->stream_index == soundStream)
                sounds->Add(std::move(packet));
        }
        if (sounds) sound = DecodeToWav(*sounds);
        return last;
    }
};

Film::Film(const std::string& source, const std::atomic<bool>& isGivenUp) {
    const FFmpegOwned<AVFormatContext> file = Open(source, isGivenUp);
    const auto best = [&](AVMediaType kind) {
        return av.av_find_best_stream(file.get(), kind, -1, -1, nullptr, 0);
    };
    AVStream* stream = file->streams[FFmpegChecked(best(AVMEDIA_TYPE_VIDEO))];
    pictures.emplace(*stream);
    const int64_t last = ReadAll(*file, stream->index, best(AVMEDIA_TYPE_AUDIO));
    Rewind();

    const AVFrame& first = *present;
    const double scale = std::min(1.0, double(longestSide) / std::max(first.width, first.height));
    width = std::max(1, int(first.width * scale));
    height = std::max(1, int(first.height * scale));
    tick = av_q2d(stream->time_base);
    start = first.best_effort_timestamp == AV_NOPTS_VALUE ? 0 : first.best_effort_timestamp;
    const double rate = av_q2d(av.av_guess_frame_rate(file.get(), stream, nullptr));
    length = std::max(SecondsOf(last), 0.0) + 1 / (rate > 0 ? rate : usualRate);
}

void Film::Rewind() {
    pictures->Rewind();
    if (!pictures->Next(*next)) throw std::runtime_error("it has no picture");
    Step();
}

bool Film::MoveTo(double seconds) {
    bool hasMoved = false;
    for (; hasNext && SecondsOf(next->best_effort_timestamp) <= seconds; hasMoved = true) Step();
    return hasMoved;
}

void Film::Paint(Texture& texture) {
    const AVFrame& frame = *present;
    const int rowLength = width + spareColumns;
    converter.reset(av.sws_getCachedContext(converter.release(), frame.width, frame.height,
                                            AVPixelFormat(frame.format), width, height, AV_PIX_FMT_RGBA,
                                            SWS_BILINEAR, nullptr, nullptr, nullptr));
    if (!converter) throw std::runtime_error("its colours are of an unknown kind");
    converted.resize(size_t(rowLength) * size_t(height));
    uint8_t* const planes[4] = {&converted[0].r};
    const int steps[4] = {rowLength * int(sizeof(Texture::Pixel))};
    av.sws_scale(converter.get(), frame.data, frame.linesize, 0, frame.height, planes, steps);

    // Straight into what is drawn: the way by the texture's own pixels takes as long as the decoding.
    auto& shown = static_cast<PixelPicture&>(*texture.GetPicture());
    const size_t rowBytes = size_t(width) * sizeof(Texture::Pixel);
    for (size_t y = 0; y < size_t(height); ++y)
        std::copy_n(planes[0] + y * size_t(steps[0]), rowBytes, shown.bytes.data() + y * rowBytes);
    shown.own.Free();
    shown.Renew();
}

} // namespace

struct VideoFile::Parts {
    std::atomic<bool> isGivenUp = false;
    std::unique_ptr<Film> film;
    std::future<std::unique_ptr<Film>> opening; ///< waits for its thread when it goes
};

VideoFile::VideoFile(const std::string& source) : parts(new Parts) {
    parts->opening = std::async(std::launch::async, [&isGivenUp = parts->isGivenUp, source] {
        return std::make_unique<Film>(source, isGivenUp);
    });
}

VideoFile::~VideoFile() { parts->isGivenUp = true; }

bool VideoFile::IsOpen() {
    const auto isReady = [&] {
        return SceneLoad::waitForThread ||
               parts->opening.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
    };
    if (!parts->film && isReady()) parts->film = parts->opening.get();
    return bool(parts->film);
}

double VideoFile::Length() const { return parts->film->length; }
bool VideoFile::MoveTo(double seconds) { return parts->film->MoveTo(seconds); }
void VideoFile::Rewind() { parts->film->Rewind(); }
Ref<Texture> VideoFile::NewTexture() const { return Texture::New(parts->film->width, parts->film->height); }
void VideoFile::Paint(Texture& texture) { parts->film->Paint(texture); }
std::string VideoFile::TakeSound() { return std::exchange(parts->film->sound, {}); }

} // namespace Engine
