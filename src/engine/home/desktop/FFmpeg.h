#pragma once

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

namespace Engine {

// clang-format off
#define FFMPEG_FUNCTIONS(F) \
    F(av_dict_free) F(av_dict_set) F(av_frame_alloc) F(av_frame_free) F(av_log_set_level) F(av_strerror) \
    F(av_channel_layout_default) F(av_packet_alloc) F(av_packet_free) \
    F(avcodec_alloc_context3) F(avcodec_find_decoder) F(avcodec_flush_buffers) F(avcodec_free_context) \
    F(avcodec_open2) F(avcodec_parameters_to_context) F(avcodec_receive_frame) F(avcodec_send_packet) \
    F(av_find_best_stream) F(av_guess_frame_rate) F(av_read_frame) F(avformat_alloc_context) \
    F(avformat_close_input) F(avformat_find_stream_info) F(avformat_open_input) \
    F(swr_alloc_set_opts2) F(swr_convert) F(swr_free) F(swr_init) \
    F(sws_freeContext) F(sws_getCachedContext) F(sws_scale)
// clang-format on

/// The functions of the FFmpeg libraries. The game is not linked with them, since they bring a hundred others
/// along, which every start would have to load: the first video does so.
struct FFmpeg {
    /// From any thread. Throws std::runtime_error when the libraries are missing.
    static const FFmpeg& Get();

#define FFMPEG_POINTER(name) decltype(&::name) name = nullptr;
    FFMPEG_FUNCTIONS(FFMPEG_POINTER)
#undef FFMPEG_POINTER
};

} // namespace Engine
