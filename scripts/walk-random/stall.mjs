import { setTimeout as sleep } from 'node:timers/promises';

const LONGEST_ANSWER_MS = 5000;
const MEASURED_SECONDS = 2;
const FRAMES_SHOWN = 12;
const SOURCE_SHOWN = 60;

const inTime = (answer) => Promise.race([answer, sleep(LONGEST_ANSWER_MS, undefined, { ref: false })]);

/** Returns a function that tells what a waiting move is held up by: the driver, or the page, and at which line. */
export async function watchForStalls(browser, page) {
  // Sessions of their own, since the driver may be what waits. A busy page no longer lets a debugger in, but halts
  // for one that is there.
  const ofPage = await page.context().newCDPSession(page);
  const ofBrowser = await browser.newBrowserCDPSession();
  await ofPage.send('Debugger.enable');

  async function workedSeconds() {
    const { processInfo } = await ofBrowser.send('SystemInfo.getProcessInfo');
    return processInfo
      .filter(({ type }) => type === 'renderer')
      .reduce((sum, { cpuTime }) => sum + cpuTime, 0);
  }

  async function place({ functionName, location }) {
    const { scriptSource } = await ofPage.send('Debugger.getScriptSource', { scriptId: location.scriptId });
    const line = scriptSource.split('\n')[location.lineNumber];
    const from = Math.max(location.columnNumber - SOURCE_SHOWN, 0);
    return `${functionName || 'unnamed'}: ${line.slice(from, location.columnNumber + SOURCE_SHOWN)}`;
  }

  return async () => {
    if (await inTime(ofPage.send('Runtime.evaluate', { expression: '1' })))
      return 'the page answers, but the driver still waits';

    const before = await workedSeconds();
    await sleep(MEASURED_SECONDS * 1000);
    const load = (100 * ((await workedSeconds()) - before)) / MEASURED_SECONDS;
    const halted = new Promise((resolve) => ofPage.once('Debugger.paused', resolve));
    void ofPage.send('Debugger.pause').catch(() => {});
    const halt = await inTime(halted);
    const places = halt
      ? await Promise.all(halt.callFrames.slice(0, FRAMES_SHOWN).map(place))
      : ['no script'];
    void ofPage.send('Debugger.resume').catch(() => {});
    return [`the page no longer answers, at ${load.toFixed()}% of a core in`, ...places].join('\n    ');
  };
}
