#pragma once

#include "engine/home/desktop/FFmpeg.h"

namespace Engine {

/// Gives back what FFmpeg has made.
struct FFmpegFree {
    void operator()(AVFormatContext* it) const { FFmpeg::Get().avformat_close_input(&it); }
    void operator()(AVCodecContext* it) const { FFmpeg::Get().avcodec_free_context(&it); }
    void operator()(AVPacket* it) const { FFmpeg::Get().av_packet_free(&it); }
    void operator()(AVFrame* it) const { FFmpeg::Get().av_frame_free(&it); }
    void operator()(SwrContext* it) const { FFmpeg::Get().swr_free(&it); }
    void operator()(SwsContext* it) const { FFmpeg::Get().sws_freeContext(it); }
};
template <class T> using FFmpegOwned = std::unique_ptr<T, FFmpegFree>;

/// Passes a result of FFmpeg on, or throws std::runtime_error with what it means.
int FFmpegChecked(int result);

/// Unpacks the pictures or the sound of a video, piece by piece.
class Decoder {
public:
    explicit Decoder(const AVStream& stream);

    void Add(FFmpegOwned<AVPacket> packet) { packets.push_back(std::move(packet)); }
    /// False at the end.
    bool Next(AVFrame& frame);
    void Rewind();

private:
    const FFmpeg& av = FFmpeg::Get();
    FFmpegOwned<AVCodecContext> codec;
    std::vector<FFmpegOwned<AVPacket>> packets;
    size_t sent = 0;
};

/// All that is left in a decoder of sound, as the bytes of a WAV file; empty when there is nothing.
std::string DecodeToWav(Decoder& sound);

} // namespace Engine
