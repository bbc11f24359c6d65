const memories: (() => void)[] = [];

/** For a module that remembers what one shopper did: it forgets once they have left, whoever comes next. */
export const forgetWithShopper = (forget: () => void): void => void memories.push(forget);

export const forgetMemories = (): void => memories.forEach((forget) => forget());
