import type { Article } from './articles';

type ProductFor = (name: string) => string | undefined;

interface Draft {
  type: string;
  content: object;
  children: Draft[];
}

const BLOCKS_IN_A_REPLY = 100;
const MARKS = { '**': 'bold', '*': 'italic', '~~': 'strikethrough', '`': 'code' } as const;
const PREFIXES = [
  [/^## /, 'heading_1'],
  [/^- /, 'bulleted_list_item'],
  [/^\d+\. /, 'numbered_list_item'],
  [/^> /, 'quote'],
] as const;

const piece = (content: string, { url = null as string | null, mark = '' } = {}) => ({
  type: 'text',
  text: { content, link: url && { url } },
  annotations: {
    ...Object.fromEntries(Object.entries(MARKS).map(([own, name]) => [name, own === mark])),
    underline: false,
    color: 'default',
  },
  plain_text: content,
  href: url,
});

/** Text with links and marks, as the content service writes it. */
const richText = (text: string) =>
  text
    .split(/(\[[^\]]+\]\([^)]+\)|\*\*[^*]+\*\*|\*[^*]+\*|~~[^~]+~~|`[^`]+`)/)
    .filter(Boolean)
    .map((part) => {
      const [, label, url] = part.match(/^\[([^\]]+)\]\(([^)]+)\)$/) ?? [];
      const [, mark, marked] = part.match(/^(\*\*|\*|~~|`)(.+)\1$/) ?? [];
      return piece(label ?? marked ?? part, { url, mark });
    });

const draft = (type: string, content: object): Draft => ({ type, content, children: [] });

function draftOf(line: string): Draft {
  const [, caption = '', url] = line.match(/^!\[(.*)\]\((.+)\)$/) ?? [];
  if (url) return draft('image', { type: 'external', external: { url }, caption: richText(caption) });
  if (line === '---') return draft('divider', {});
  if (line.startsWith('```'))
    return draft('code', { rich_text: [piece(line.slice(3))], language: 'plain text' });
  const [prefix = '', type = 'paragraph'] = PREFIXES.find(([own]) => own.test(line)) ?? [];
  return draft(type, { rich_text: richText(line.replace(prefix, '')), color: 'default' });
}

/** An article's lines as blocks of the content service, which the app turns back into text. */
function draftsOf(lines: string[], productFor: ProductFor): Draft[] {
  const drafts: Draft[] = [];
  for (const line of lines) {
    const name = line.match(/^\[product: (.+)\]$/)?.[1];
    if (name) {
      const product = productFor(name);
      if (product) drafts.push(draftOf(`{{product=${product}}}`));
    } else if (line.startsWith('| ')) {
      const cells = line.slice(2, -2).split(' | ').map(richText);
      if (drafts.at(-1)?.type !== 'table')
        drafts.push(draft('table', { table_width: cells.length, has_column_header: true }));
      drafts.at(-1)?.children.push(draft('table_row', { cells }));
    } else if (line.startsWith('  ')) drafts.at(-1)?.children.push(draftOf(line.trim()));
    else drafts.push(draftOf(line));
  }
  return drafts;
}

/** A block's id is that of its page, with the block's number in the first eight digits. */
export const pageIdOf = (blockId: string): string => '0'.repeat(8) + blockId.slice(8);

/** Every reply that the content service would give for one page, by the request it answers. */
export function pageBundle(article: Article, productFor: ProductFor) {
  const pageId = article.id.replace(/-/g, '');
  const responses: Record<string, object> = {
    [`pages/${pageId}`]: { object: 'page', id: article.id, archived: false, properties: {} },
    [`blocks/${pageId}`]: {
      object: 'block',
      id: article.id,
      type: 'child_page',
      has_children: true,
      child_page: { title: article.title },
    },
  };
  let count = 0;

  function addChildren(parentId: string, drafts: Draft[]) {
    const blocks = drafts.map(({ type, content, children }) => {
      const id = String(++count).padStart(8, '0') + pageId.slice(8);
      if (children.length > 0) addChildren(id, children);
      return {
        object: 'block',
        id,
        type,
        has_children: children.length > 0,
        archived: false,
        [type]: content,
      };
    });
    for (let start = 0; start === 0 || start < blocks.length; start += BLOCKS_IN_A_REPLY) {
      const next = blocks[start + BLOCKS_IN_A_REPLY]?.id ?? null;
      responses[`blocks/${parentId}/children${start > 0 ? `?cursor=${blocks[start]?.id}` : ''}`] = {
        object: 'list',
        results: blocks.slice(start, start + BLOCKS_IN_A_REPLY),
        next_cursor: next,
        has_more: next !== null,
        type: 'block',
        block: {},
      };
    }
  }

  addChildren(pageId, draftsOf(article.lines, productFor));
  return { responses };
}
