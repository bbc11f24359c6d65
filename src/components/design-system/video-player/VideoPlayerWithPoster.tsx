import { useEffect, useReducer } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { reportException } from '@korvanta/utils/crashReporter';

import { ErrorOverlay, IdleOverlay, LoadingOverlay } from './overlays';
import { classifyVideoFailure, describeVideoAddress } from './videoFailure';
import { VideoPlayerSession } from './VideoPlayerSession';
import { INITIAL_VIDEO_PLAYER_STATE, reduceVideoPlayerState } from './videoPlayerState';

interface VideoPlayerWithPosterProps {
  url: string;
  posterUrl?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

const AUTOMATIC_RETRY_DELAY_MS = 1200;

/** A short streamed video behind its poster, played on a tap. A new address starts over. */
export function VideoPlayerWithPoster(props: VideoPlayerWithPosterProps) {
  return <VideoPlayerWithPosterContent key={props.url} {...props} />;
}

function VideoPlayerWithPosterContent({ url, posterUrl, containerStyle }: VideoPlayerWithPosterProps) {
  const [state, dispatch] = useReducer(reduceVideoPlayerState, INITIAL_VIDEO_PLAYER_STATE);
  const { phase, attempt, pendingAutomaticRetry } = state;

  useEffect(() => {
    if (!pendingAutomaticRetry) return;
    const timer = setTimeout(() => dispatch({ type: 'automaticRetry' }), AUTOMATIC_RETRY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [pendingAutomaticRetry]);

  function handleError(message: string) {
    const category = reportFailure(url, attempt, message);
    dispatch({ type: 'failed', retryable: category !== 'missing' });
  }

  return (
    <View style={[StyleSheet.absoluteFill, styles.box, containerStyle]}>
      <VideoPlayerSession
        key={`${url}:${attempt}`}
        url={url}
        shouldPlay={phase === 'loading'}
        playbackRequested={phase !== 'idle'}
        controlsVisible={phase === 'playing'}
        onPlaying={() => dispatch({ type: 'playing' })}
        onError={handleError}
      />
      {phase === 'idle' && <IdleOverlay posterUrl={posterUrl} onPlay={() => dispatch({ type: 'play' })} />}
      {phase === 'loading' && <LoadingOverlay posterUrl={posterUrl} />}
      {phase === 'error' && (
        <ErrorOverlay posterUrl={posterUrl} onRetry={() => dispatch({ type: 'manualRetry' })} />
      )}
    </View>
  );
}

function reportFailure(url: string, attempt: number, message: string) {
  const { category, domain, code } = classifyVideoFailure(message);
  const { host, streamUid } = describeVideoAddress(url);
  logger.error({ context: LOG_CONTEXTS.UI }, '[VideoPlayerWithPoster] Playback failed', {
    host,
    streamUid,
    attempt,
    category,
    domain,
    code,
  });
  reportException(new Error(`Video playback failed (${category})`), {
    tags: {
      error_location: 'video_player_with_poster',
      video_error_category: category,
      video_error_code: code,
      video_error_domain: domain,
      video_host: host,
      stream_uid: streamUid,
    },
    extra: { attempt },
  });
  return category;
}

const styles = StyleSheet.create({ box: { overflow: 'hidden', backgroundColor: '#000000' } });
