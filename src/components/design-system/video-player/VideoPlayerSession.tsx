import { useEffect, useEffectEvent, useRef } from 'react';

import { Video, type VideoRef } from '@/lib/platform/video';
import { errorText } from '@korvanta/utils/errorText';

interface VideoPlayerSessionProps {
  url: string;
  shouldPlay: boolean;
  playbackRequested: boolean;
  controlsVisible: boolean;
  onPlaying: () => void;
  /** Called once at most, and never before playback has been asked for. */
  onError: (message: string) => void;
}

/** One attempt to play a video. It loads before it is asked to play, and keeps an early failure to itself. */
export function VideoPlayerSession({
  url,
  shouldPlay,
  playbackRequested,
  controlsVisible,
  onPlaying,
  onError,
}: VideoPlayerSessionProps) {
  const video = useRef<VideoRef>(null);
  const reported = useRef(false);
  const earlyError = useRef<string>(null);

  function report(message: string) {
    if (reported.current) return;
    reported.current = true;
    onError(message);
  }

  const start = useEffectEvent(() => {
    if (earlyError.current !== null) return report(earlyError.current);
    if (reported.current) return;
    try {
      video.current?.play();
    } catch (error) {
      report(errorText(error));
    }
  });
  useEffect(() => {
    if (shouldPlay) start();
  }, [shouldPlay]);

  return (
    <Video
      ref={video}
      url={url}
      controls={controlsVisible}
      onPlaying={onPlaying}
      onError={(message = 'Video player entered an error state') => {
        if (playbackRequested) report(message);
        else earlyError.current = message;
      }}
    />
  );
}
