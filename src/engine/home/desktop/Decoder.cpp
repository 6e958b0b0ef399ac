#include "engine/home/desktop/Decoder.h"

#include "engine/home/WavHead.h"

namespace Engine {

constexpr int64_t mostPixels = 4096 * 4096; // a damaged file may claim any size

int FFmpegChecked(int result) {
    if (result >= 0) return result;
    char reason[AV_ERROR_MAX_STRING_SIZE] = "";
    FFmpeg::Get().av_strerror(result, reason, sizeof reason);
    throw std::runtime_error(reason);
}

Decoder::Decoder(const AVStream& stream) {
    const AVCodec* kind = av.avcodec_find_decoder(stream.codecpar->codec_id);
    if (!kind) FFmpegChecked(AVERROR_DECODER_NOT_FOUND);
    codec.reset(av.avcodec_alloc_context3(kind));
    FFmpegChecked(av.avcodec_parameters_to_context(codec.get(), stream.codecpar));
    codec->pkt_timebase = stream.time_base;
    codec->max_pixels = mostPixels;
    FFmpegChecked(av.avcodec_open2(codec.get(), kind, nullptr));
}

bool Decoder::Next(AVFrame& frame) {
    int result;
    while ((result = av.avcodec_receive_frame(codec.get(), &frame)) == AVERROR(EAGAIN)) {
        const AVPacket* packet = sent < packets.size() ? packets[sent++].get() : nullptr; // none: the end
        FFmpegChecked(av.avcodec_send_packet(codec.get(), packet));
    }
    return result != AVERROR_EOF && FFmpegChecked(result) == 0;
}

void Decoder::Rewind() {
    av.avcodec_flush_buffers(codec.get());
    sent = 0;
}

// ---- sound ----

namespace {

FFmpegOwned<SwrContext> ToStereo(AVFrame& from) {
    const FFmpeg& av = FFmpeg::Get();
    AVChannelLayout stereo;
    av.av_channel_layout_default(&stereo, 2);
    SwrContext* made = nullptr;
    FFmpegChecked(av.swr_alloc_set_opts2(&made, &stereo, AV_SAMPLE_FMT_S16, from.sample_rate, &from.ch_layout,
                                         AVSampleFormat(from.format), from.sample_rate, 0, nullptr));
    FFmpegOwned<SwrContext> converter(made);
    FFmpegChecked(av.swr_init(made));
    return converter;
}

} // namespace

std::string DecodeToWav(Decoder& sound) {
    const FFmpeg& av = FFmpeg::Get();
    const FFmpegOwned<AVFrame> frame(av.av_frame_alloc());
    if (!sound.Next(*frame)) return {};
    const FFmpegOwned<SwrContext> converter = ToStereo(*frame);
    const auto form = [&] { return std::pair(frame->format, frame->ch_layout.nb_channels); };
    const auto firstForm = form();

    WavHead head{.rate = uint32_t(frame->sample_rate)};
    std::string wav(sizeof head, '\0');
    do {
        if (form() != firstForm) FFmpegChecked(AVERROR_INPUT_CHANGED);
        const size_t end = wav.size();
        wav.resize(end + size_t(frame->nb_samples) * head.pairSize);
        auto* to = reinterpret_cast<uint8_t*>(wav.data() + end);
        FFmpegChecked(av.swr_convert(converter.get(), &to, frame->nb_samples,
                                     const_cast<const uint8_t**>(frame->extended_data), frame->nb_samples));
    } while (sound.Next(*frame));

    head.bytesASecond = head.rate * head.pairSize;
    head.restSize = uint32_t(wav.size() - offsetof(WavHead, form));
    head.dataSize = uint32_t(wav.size() - sizeof head);
    return wav.replace(0, sizeof head, reinterpret_cast<const char*>(&head), sizeof head);
}

} // namespace Engine
