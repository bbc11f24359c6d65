import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import type { SilentLoopProps, VideoProps, VideoRef } from './video';

export type { VideoProps, VideoRef };

/** A browser keeps a video that has left the page, with the screen around it, for as long as it has a source. */
function useVideoElement(source: string) {
  const element = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    video.src = source;
    return () => {
      video.removeAttribute('src');
      video.load();
    };
  }, [source]);
  return element;
}

/** A streamed video that fills its box. It loads at once and plays when told to. */
export function Video({ ref, url, controls, onPlaying, onError }: VideoProps) {
  const element = useVideoElement(url);
  const play = () => {
    const video = element.current;
    video?.play().catch((error: DOMException) => {
      // The video's own error may have come before React was listening. Aborted is what a closed video is.
      if (error.name !== 'AbortError') onError(video.error?.message || error.message);
    });
  };
  useImperativeHandle(ref, () => ({ play }));

  return (
    <video
      ref={element}
      // Without it browsers refuse a stream from another address.
      crossOrigin="anonymous"
      preload="auto"
      playsInline
      disablePictureInPicture
      controls={controls}
      onPlaying={onPlaying}
      onError={(event) => onError(event.currentTarget.error?.message || undefined)}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}

/** A film without sound or controls that covers its box and never ends. */
export function SilentLoop({ url, isPlaying, onFirstFrame, onError, testID }: SilentLoopProps) {
  // Here a packaged film is an address too.
  const element = useVideoElement(String(url));
  const tellError = useEffectEvent(onError);
  useEffect(() => {
    const video = element.current;
    if (!isPlaying) video?.pause();
    // A refusal is no fault of the file, and neither is a pause that overtakes the start.
    else video?.play().catch(() => video.error && tellError());
  }, [element, isPlaying]);

  return (
    <video
      ref={element}
      loop
      muted
      playsInline
      disablePictureInPicture
      onPlaying={onFirstFrame}
      onError={onError}
      data-testid={testID}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
