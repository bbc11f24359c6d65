import { useState } from 'react';

import { useOneAtATime } from '@/hooks/useOneAtATime';

type FieldMessages<Field extends string> = Partial<Record<Field, string>>;

/** The entries of a form, with at most one message each. Typing takes a field's message away. */
export function useAccountForm<Field extends string>(empty: Record<Field, string>) {
  const [entries, setEntries] = useState(empty);
  const [messages, setMessages] = useState<FieldMessages<Field>>({});
  const { isBusy, run } = useOneAtATime();

  function enter(name: Field, text: string) {
    setEntries((held) => ({ ...held, [name]: text }));
    setMessages((held) => ({ ...held, [name]: undefined }));
  }

  /** Replaces all messages by these problems. Returns true if there are none. */
  function passes<Key extends string>(
    problems: Partial<Record<Field, Key>>,
    inWords: (key: Key) => string,
  ): boolean {
    const found = (Object.entries(problems) as [Field, Key | undefined][]).flatMap(([name, key]) =>
      key ? [[name, inWords(key)]] : [],
    );
    setMessages(Object.fromEntries(found));
    return found.length === 0;
  }

  const field = (name: Field) => ({
    value: entries[name],
    message: messages[name],
    editable: !isBusy,
    onChangeText: (text: string) => enter(name, text),
  });

  return { entries, enter, field, passes, setMessages, isBusy, run };
}
