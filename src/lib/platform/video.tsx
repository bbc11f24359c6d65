import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoRef {
  play: () => void;
}

export interface VideoProps {
  ref?: Ref<VideoRef>;
  url: string;
  /** Shows the system's own playback controls. */
  controls: boolean;
  onPlaying: () => void;
  /** Called with the player's own message, where it has one. */
  onError: (message: string | undefined) => void;
}

/** A streamed video that fills its box. It loads at once and plays when told to. */
export function Video({ ref, url, controls, onPlaying, onError }: VideoProps) {
  const player = useVideoPlayer(url);
  useImperativeHandle(ref, () => ({ play: () => player.play() }), [player]);
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isPlaying) onPlaying();
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') onError(error?.message);
  });

  // It may have failed before anybody listened.
  const tellEarlyError = useEffectEvent(() => {
    if (player.status === 'error') onError(undefined);
  });
  useEffect(() => tellEarlyError(), [player]);

  return (
    <VideoView
      player={player}
      nativeControls={controls}
      fullscreenOptions={{ enable: true }}
      allowsPictureInPicture={false}
      style={StyleSheet.absoluteFill}
    />
  );
}
