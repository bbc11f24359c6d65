import { memo, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

import { createScrollPhases, type ScrollPhase } from './scrollPhases';
import type { SnapScrollerProps } from './SnapScroller';

export function SnapScroller({
  ref,
  children,
  snapToInterval,
  snapToOffsets,
  pageCount,
  keepsSwipes,
  ...props
}: SnapScrollerProps) {
  const scroller = useRef<ScrollView>(null);
  const [contentLength, setContentLength] = useState(0);
  const horizontal = Boolean(props.horizontal);
  useImperativeHandle(ref, () => scroller.current!, []);

  const report = useEffectEvent((phase: ScrollPhase, node: HTMLElement) =>
    props[phase]?.(scrollEventOf(node)),
  );
  useEffect(() => {
    const node: HTMLElement = scroller.current!.getScrollableNode();
    const phases = createScrollPhases((phase) => report(phase, node));
    const listening = new AbortController();
    const options = { passive: true, signal: listening.signal };
    node.addEventListener('touchstart', phases.touchStart, options);
    node.addEventListener('touchend', phases.touchEnd, options);
    node.addEventListener('touchcancel', phases.touchEnd, options);
    node.addEventListener('wheel', phases.wheel, options);
    node.addEventListener('scroll', phases.scroll, options);
    return () => {
      listening.abort();
      phases.stop();
    };
  }, []);

  function countPages(width: number, height: number) {
    setContentLength(horizontal ? width : height);
    props.onContentSizeChange?.(width, height);
  }

  return (
    <ScrollView
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...props}
      ref={scroller}
      style={[horizontal ? styles.sideways : styles.upright, keepsSwipes && styles.keeping, props.style]}
      onContentSizeChange={pageCount === undefined ? countPages : props.onContentSizeChange}
    >
      {children}
      <SnapPoints
        horizontal={horizontal}
        offsets={snapToOffsets}
        interval={snapToInterval}
        count={pageCount ?? (snapToInterval ? Math.round(contentLength / snapToInterval) : 0)}
      />
    </ScrollView>
  );
}

interface SnapPointsProps {
  horizontal: boolean;
  offsets?: readonly number[];
  interval?: number;
  count: number;
}

/** Marks of their own, not the pages: the browser follows what it has snapped to, and lists move their cells. */
const SnapPoints = memo(function SnapPoints({ horizontal, offsets, interval = 0, count }: SnapPointsProps) {
  const points = offsets ?? Array.from({ length: count }, (_, page) => page * interval);
  return (
    <div style={SNAP_POINTS}>
      {points.map((offset, page) => (
        <div key={page} style={{ ...SNAP_POINT, [horizontal ? 'marginLeft' : 'marginTop']: offset }} />
      ))}
    </div>
  );
});

function scrollEventOf(node: HTMLElement) {
  return {
    nativeEvent: {
      contentOffset: { x: node.scrollLeft, y: node.scrollTop },
      contentSize: { width: node.scrollWidth, height: node.scrollHeight },
      layoutMeasurement: { width: node.clientWidth, height: node.clientHeight },
    },
  } as NativeSyntheticEvent<NativeScrollEvent>;
}

/** All marks in one cell, each moved by its margin: positioned, every one would be a layer to paint. */
const SNAP_POINTS = {
  position: 'absolute',
  top: 0,
  left: 0,
  display: 'grid',
  pointerEvents: 'none',
} as const;

const SNAP_POINT = {
  gridArea: '1 / 1',
  width: 1,
  height: 1,
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
} as const;

const styles = StyleSheet.create({
  sideways: { scrollSnapType: 'x mandatory', overflowAnchor: 'none' } as ViewStyle,
  keeping: { overscrollBehaviorX: 'contain' } as ViewStyle,
  upright: {
    scrollSnapType: 'y mandatory',
    overflowAnchor: 'none',
    overscrollBehaviorY: 'none',
  } as ViewStyle,
});
