import { readFileSync } from 'node:fs';
import path from 'node:path';

import { madeUpArticles } from '../seed/madeUpArticles';

export interface Article {
  id: string;
  slug: string;
  title: string;
  tags: string[];
  author: string;
  /** Days from today. */
  published: number;
  live?: number;
  ends?: number;
  /** What it comes without: "cover", "description", "bundle". */
  lacks: string[];
  summary: string;
  lines: string[];
}

/** The articles of `seed/articles.txt`, and after them those that fill the lists. */
export function readArticles(): Article[] {
  const text = readFileSync(path.join(__dirname, '../seed/articles.txt'), 'utf8') + madeUpArticles();
  return text
    .split(/^== /m)
    .slice(1)
    .map((part, index) => {
      const [head = '', ...rest] = part.trim().split('\n');
      const [slug = '', title = ''] = head.split(' | ');
      const gap = rest.indexOf('');
      const details = Object.fromEntries(
        rest.slice(0, gap).map((line) => line.split(': ') as [string, string]),
      );
      const day = (name: string) => (details[name] === undefined ? undefined : Number(details[name]));
      const lines = rest.slice(gap + 1).filter(Boolean);
      return {
        id: `00000000-0000-4000-8000-${String(index + 1).padStart(12, '0')}`,
        slug,
        title,
        tags: details.tags?.split(', ') ?? [],
        author: details.author ?? '',
        published: day('published') ?? 0,
        live: day('live'),
        ends: day('ends'),
        lacks: details.lacks?.split(', ') ?? [],
        summary: details.summary ?? lines[0] ?? '',
        lines: details.summary ? lines : lines.slice(1),
      };
    });
}
