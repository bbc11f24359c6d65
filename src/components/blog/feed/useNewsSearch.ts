import { useEffect, useState } from 'react';

import { api, type BlogPost } from '@korvanta/api';
import { excludeResearchAndPressPosts } from '@korvanta/blog/posts';

const PAUSE_MS = 300;
const NO_ANSWER = { query: '', results: [] as BlogPost[], hasFailed: false };

/** Searches once the typing pauses. The last results stay until those of the newest text are there. */
export function useNewsSearch() {
  const [text, setText] = useState('');
  const [answer, setAnswer] = useState(NO_ANSWER);
  const query = text.trim();
  if (!query && answer !== NO_ANSWER) setAnswer(NO_ANSWER);

  useEffect(() => {
    if (!query) return;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const page = await api.blog.search({ q: query, page: 1, limit: 50 }).catch(() => null);
      if (isCurrent)
        setAnswer({ query, results: excludeResearchAndPressPosts(page?.posts), hasFailed: !page });
    }, PAUSE_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [query]);

  return { ...answer, text, setText, query, isSearching: query !== answer.query };
}
