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

export interface SilentLoopProps {
  /** A plain file, not a stream; or what `require` gives for one that is packaged with the app. */
  url: string | number;
  isPlaying: boolean;
  /** Whether the phone may keep the file; a browser decides that itself. */
  isCached: boolean;
  onFirstFrame: () => void;
  /** May be told of one failure twice. */
  onError: () => void;
  testID?: string;
}

/** A film without sound or controls that covers its box and never ends. It interrupts nobody's music. */
export function SilentLoop({ url, isPlaying, isCached, onFirstFrame, onError, testID }: SilentLoopProps) {
  const source =
    typeof url === 'number' ? url : ({ uri: url, contentType: 'progressive', useCaching: isCached } as const);
  const player = useVideoPlayer(source, (created) => {
    created.loop = true;
    created.muted = true;
    created.audioMixingMode = 'mixWithOthers';
    created.keepScreenOnWhilePlaying = false;
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError();
  });
  const tellEarlyError = useEffectEvent(onError);
  useEffect(() => {
    if (player.status === 'error') tellEarlyError();
    else if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);

  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      fullscreenOptions={{ enable: false }}
      allowsPictureInPicture={false}
      surfaceType="textureView"
      onFirstFrameRender={onFirstFrame}
      style={StyleSheet.absoluteFill}
      testID={testID}
    />
  );
}
