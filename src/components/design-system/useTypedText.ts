import { useEffect, useState } from 'react';

/** If the owner's value has not changed by then, it has refused what was typed. */
const ANSWER_WITHIN_MS = 300;

interface Field {
  value?: string;
  onChangeText?: (text: string) => void;
}

/**
 * A sheet's content is drawn at the root of the app, so a text that is kept outside the sheet comes back a moment
 * after it was typed. Shown the old text meanwhile, a field would lose letters and throw its caret to the end.
 */
export function useTypedText({ value, onChangeText }: Field): Field {
  const [unanswered, setUnanswered] = useState<string[]>([]);
  const [answer, setAnswer] = useState(value);
  if (value !== answer) {
    setAnswer(value);
    const place = unanswered.indexOf(value ?? '');
    setUnanswered(place < 0 ? [] : unanswered.slice(place + 1));
  }

  useEffect(() => {
    if (unanswered.length === 0) return;
    const timer = setTimeout(() => setUnanswered([]), ANSWER_WITHIN_MS);
    return () => clearTimeout(timer);
  }, [unanswered]);

  if (value === undefined) return { onChangeText };
  return {
    value: unanswered.at(-1) ?? value,
    onChangeText(text) {
      setUnanswered((earlier) => [...earlier, text]);
      onChangeText?.(text);
    },
  };
}
