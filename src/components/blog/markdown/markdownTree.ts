import MarkdownIt from 'markdown-it';

import { SERVICES_ORIGIN } from '@korvanta/constants';

export interface MarkdownNode {
  /** The reader's name for it, without "_open": "paragraph", "strong", "text" … */
  type: string;
  /** Of a heading, "h1" to "h6". */
  tag: string;
  text: string;
  /** A link's target, a picture's address, or a numbered list's first number. */
  value: string;
  children: MarkdownNode[];
}

// The text comes from outside: tags in it are text.
const reader = new MarkdownIt({ html: false });

type Token = ReturnType<typeof reader.parse>[number];

function nest(tokens: Token[]): MarkdownNode[] {
  const top: MarkdownNode[] = [];
  const open = [top];
  for (const token of tokens) {
    const siblings = open.at(-1) ?? top;
    if (token.nesting < 0) open.pop();
    else if (token.type === 'inline') siblings.push(...nest(token.children ?? []));
    else {
      const value = String(token.attrGet('href') ?? token.attrGet('src') ?? token.attrGet('start') ?? '');
      const type = token.type.replace(/_open$/, '');
      const node = { type, tag: token.tag, text: token.content, value, children: nest(token.children ?? []) };
      siblings.push(node);
      if (token.nesting > 0) open.push(node.children);
    }
  }
  return top;
}

export const readMarkdown = (markdown: string): MarkdownNode[] => nest(reader.parse(markdown, {}));

export const plainTextOf = (node: MarkdownNode): string =>
  node.children.length > 0 ? node.children.map(plainTextOf).join('') : node.text;

/** Over https, or from the backend that stands in for every service during development. */
const isAllowedPicture = (address: string): boolean =>
  /^https:\/\//i.test(address) || address.startsWith(`${SERVICES_ORIGIN}/`);

type InlineRun = { words: MarkdownNode[] } | { picture: MarkdownNode; link?: string };

/** A picture cannot stand inside a text, so the marks around it close before it and open again after it. */
export function splitAtPictures(nodes: MarkdownNode[], link?: string): InlineRun[] {
  const runs: InlineRun[] = [];
  const add = (run: InlineRun) => {
    const last = runs.at(-1);
    if ('words' in run && last && 'words' in last) last.words.push(...run.words);
    else runs.push(run);
  };
  for (const node of nodes) {
    if (node.type === 'image') {
      if (isAllowedPicture(node.value)) add({ picture: node, link });
    } else if (node.children.length === 0) add({ words: [node] });
    else {
      for (const run of splitAtPictures(node.children, node.type === 'link' ? node.value : link))
        add('words' in run ? { words: [{ ...node, children: run.words }] } : run);
    }
  }
  return runs;
}
