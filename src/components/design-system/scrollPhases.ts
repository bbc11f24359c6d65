export type ScrollPhase =
  'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd';

/** Without a scroll event for this long, the content has come to rest. */
const REST_MS = 120;

/** Tells the phases that a phone reports of a scroll from what a browser does: touches, the wheel, and movement. */
export function createScrollPhases(report: (phase: ScrollPhase) => void) {
  let state: 'resting' | 'dragging' | 'gliding' = 'resting';
  let isTouched = false;
  let isTurned = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function glide() {
    if (state === 'dragging') report('onScrollEndDrag');
    if (state !== 'gliding') report('onMomentumScrollBegin');
    state = 'gliding';
  }

  function rest() {
    isTurned = false;
    if (isTouched || state === 'resting') return;
    glide();
    state = 'resting';
    report('onMomentumScrollEnd');
  }

  function awaitRest() {
    clearTimeout(timer);
    timer = setTimeout(rest, REST_MS);
  }

  return {
    touchStart() {
      isTouched = true;
    },
    touchEnd() {
      isTouched = false;
      if (state === 'dragging') glide();
      awaitRest();
    },
    wheel() {
      isTurned = true;
      awaitRest();
    },
    scroll() {
      if (!isTouched && !isTurned) {
        if (state === 'resting') glide();
      } else if (state !== 'dragging') {
        state = 'dragging';
        report('onScrollBeginDrag');
      }
      awaitRest();
    },
    stop: () => clearTimeout(timer),
  };
}
