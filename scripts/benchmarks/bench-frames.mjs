/** How the benchmarks of scrolling and swiping slow a page down, move it and count its frames. */

export const SLOWED = 4;
export const PHONE = { width: 390, height: 844 };

/**
 * Slows the page's processor. Returns a function that tells how many milliseconds its main thread has worked so far.
 */
export async function slowDown(page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration').value * 1000;
  };
}

/** The milliseconds between the frames that the page shows while `move` runs. */
export async function recordFrames(page, move) {
  await page.evaluate(() => {
    const times = (window.frameTimes = []);
    const note = (time) => {
      times.push(time);
      if (window.frameTimes === times) requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  await move();
  const times = await page.evaluate(() => {
    const { frameTimes } = window;
    delete window.frameTimes;
    return frameTimes;
  });
  return times.slice(1).map((time, index) => time - times[index]);
}

/** Moves a scroller by the clock, as a flung list moves: a slow page shows fewer frames, and takes no longer. */
export const scrollSteadily = (scroller, { from, to, pointsPerSecond }) =>
  scroller.evaluate(
    async (element, [start, end, speed]) => {
      const began = performance.now();
      for (let offset = start; offset < end;) {
        await new Promise(requestAnimationFrame);
        offset = start + ((performance.now() - began) / 1000) * speed;
        element.scrollTop = Math.min(offset, end);
      }
    },
    [from, to, pointsPerSecond],
  );
