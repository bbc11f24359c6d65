// What a walk expects of the phone, and what it tells of the faults.
import { problems } from './clock.mjs';
import { seenTexts, shows } from './screen.mjs';

export function expectText(text) {
  if (!shows(text)) problems.push(`"${text}" is not there, but: ${seenTexts().join(' · ').slice(0, 250)}`);
}

/** Fails the walk if there are any. */
export function tellProblems(place) {
  for (const problem of new Set(problems.splice(0))) {
    process.exitCode = 1;
    const lines = problem.split('\n').slice(0, 8);
    console.log(`${place}: ${lines.map((line) => line.slice(0, 300)).join('\n')}`);
  }
}
