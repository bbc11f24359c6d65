import { StyleSheet, View } from 'react-native';

import { TUTORIAL_VIDEO_URLS } from '@korvanta/constants';

import { ExampleStack } from './exampleParts';
import { VideoPlayerWithPoster } from '../video-player/VideoPlayerWithPoster';

const VIDEO = TUTORIAL_VIDEO_URLS.promoOnly.mobile;
const POSTER = VIDEO.replace('/manifest/video.m3u8', '/thumbnails/thumbnail.jpg?time=1s&height=600');

/** Shows the error card when played. */
const NO_VIDEO = 'data:video/mp4,none';

export default function VideoPlayerExample() {
  return (
    <ExampleStack>
      <View style={styles.box}>
        <VideoPlayerWithPoster url={VIDEO} posterUrl={POSTER} />
      </View>
      <View style={styles.box}>
        <VideoPlayerWithPoster url={NO_VIDEO} />
      </View>
    </ExampleStack>
  );
}

const styles = StyleSheet.create({ box: { height: 340, borderRadius: 20, overflow: 'hidden' } });
