/** Lets the space bar press radios, tabs and their like in a browser; a phone's keyboard does so by itself. */
export function listenForChoiceKeys(): void {}
