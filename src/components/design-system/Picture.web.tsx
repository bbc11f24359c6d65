import { type SyntheticEvent, useId } from 'react';
import { StyleSheet } from 'react-native';

import { isMotionReduced } from '@/hooks/useReducedMotion';

import { Box } from './Box';
import { domStyle } from './domStyle';
import { greys } from './greys';
import type { PictureProps } from './Picture';
import { FADE_OUT_MS, HALF_PULSE_MS, PULSE_DELAY_MS, PULSES, RESTING_OPACITY } from './placeholderMotion';

const pulses = new WeakMap<HTMLImageElement, Animation>();

/** Until it has loaded the picture is its own placeholder. That is kept on the element: loading draws nothing anew. */
function showPlaceholder(image: HTMLImageElement | null) {
  if (!image || image.complete) return;
  Object.assign(image.style, { backgroundColor: greys.line, opacity: RESTING_OPACITY });
  // A timer and not a delayed animation: for that the browser would give each picture a layer, also a cached one.
  const timer = setTimeout(() => {
    if (image.complete || isMotionReduced()) return;
    const timing = { duration: HALF_PULSE_MS, easing: 'ease-in-out', iterations: 2 * PULSES };
    pulses.set(image, image.animate({ opacity: 1 }, { ...timing, direction: 'alternate' }));
  }, PULSE_DELAY_MS);
  return () => clearTimeout(timer);
}

function isInWindow(image: HTMLImageElement) {
  const { top, right, bottom, left } = image.getBoundingClientRect();
  return bottom > 0 && right > 0 && top < innerHeight && left < innerWidth;
}

function reveal(image: HTMLImageElement, transition: PictureProps['transition']) {
  Object.assign(image.style, { backgroundColor: '', opacity: '' });
  const pulse = pulses.get(image);
  pulse?.cancel();
  const duration =
    (typeof transition === 'number' ? transition : transition?.duration) ?? (pulse && FADE_OUT_MS);
  // A fade has the page painted twice more, which a picture outside the window is not worth.
  if (duration && isInWindow(image)) image.animate({ opacity: [pulse ? RESTING_OPACITY : 0, 1] }, duration);
}

/** The browser's own picture in a box. Another address gets another element, which never shows the former picture. */
export function Picture(props: PictureProps) {
  'use no memo';
  const { identity, tintColor, priority, showLoadingPlaceholder = true } = props;

  function onLoad({ currentTarget: image }: SyntheticEvent<HTMLImageElement>) {
    reveal(image, props.transition);
    props.onLoad?.({ nativeEvent: { width: image.naturalWidth, height: image.naturalHeight } });
    props.onLoadEnd?.();
  }

  function onError({ currentTarget: image }: SyntheticEvent<HTMLImageElement>) {
    image.style.display = 'none';
    props.onError?.({ error: `Failed to load image from url: ${identity}` });
    props.onLoadEnd?.();
  }

  const tintId = useId();
  const isTinted = typeof tintColor === 'string';
  return (
    <Box style={[styles.box, props.style as object]} testID={props.testID}>
      <img
        key={`${props.recycleKey} ${identity}`}
        ref={showLoadingPlaceholder ? showPlaceholder : undefined}
        className={domStyle([styles.image$raw, styles[props.fit]])[0]}
        style={isTinted ? { filter: `url(#${tintId})` } : undefined}
        // Without a text of its own a picture is an ornament; browsers would read out its address.
        alt={props.accessibilityLabel ?? ''}
        loading={priority === 'high' || priority === 'normal' ? 'eager' : 'lazy'}
        fetchPriority={priority === 'high' || priority === 'low' ? priority : undefined}
        src={String(identity)}
        onLoad={onLoad}
        onError={onError}
      />
      {isTinted && (
        <svg width={0} height={0} aria-hidden>
          <filter id={tintId}>
            <feFlood floodColor={tintColor} />
            <feComposite in2="SourceAlpha" operator="in" />
          </filter>
        </svg>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  box: { position: 'relative' },
  image$raw: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    borderRadius: 'inherit',
  },
  cover: { objectFit: 'cover' },
  contain: { objectFit: 'contain' },
  fill: { objectFit: 'fill' },
  none: { objectFit: 'none' },
});
