import type { Article } from './articles';

const plain = (content: string, url?: string) => ({
  type: 'text',
  text: { content, link: url ? { url } : null },
  annotations: {
    bold: false,
    italic: false,
    strikethrough: false,
    underline: false,
    code: false,
    color: 'default',
  },
  plain_text: content,
  href: url ?? null,
});

/** Text with "[text](address)" links, as the content service writes it. */
const richText = (text: string) =>
  text
    .split(/(\[[^\]]+\]\([^)]+\))/)
    .filter(Boolean)
    .map((piece) => {
      const link = piece.match(/^\[([^\]]+)\]\(([^)]+)\)$/);
      return link ? plain(link[1] ?? '', link[2]) : plain(piece);
    });

const withoutDashes = (id: string) => id.replace(/-/g, '');

/** An article's lines as blocks of the content service, which the app turns back into text. */
function articleBlocks({ id, lines }: Article, productFor: (name: string) => string | undefined) {
  return lines.flatMap((line, index) => {
    const product = line.match(/^\[product: (.+)\]$/)?.[1];
    const asin = product && productFor(product);
    if (product && !asin) return [];
    const [type, text] = asin
      ? ['paragraph', `{{product=amazon:${asin}}}`]
      : line.startsWith('## ')
        ? ['heading_2', line.slice(3)]
        : line.startsWith('- ')
          ? ['bulleted_list_item', line.slice(2)]
          : ['paragraph', line];
    return [
      {
        object: 'block',
        id: `${id.slice(0, -4)}b${String(index).padStart(3, '0')}`,
        parent: { type: 'page_id', page_id: id },
        type,
        has_children: false,
        archived: false,
        [type]: { rich_text: richText(text), color: 'default' },
      },
    ];
  });
}

const list = (results: object[]) => ({
  object: 'list',
  results,
  next_cursor: null,
  has_more: false,
  type: 'block',
  block: {},
});

/** Every reply that the content service would give for one page, by the request it answers. */
export function pageBundle(article: Article, productFor: (name: string) => string | undefined) {
  const id = withoutDashes(article.id);
  const blocks = articleBlocks(article, productFor);
  const page = { object: 'page', id: article.id, archived: false, properties: {} };
  return {
    responses: {
      [`pages/${id}`]: page,
      [`blocks/${id}`]: {
        object: 'block',
        id: article.id,
        type: 'child_page',
        has_children: true,
        child_page: { title: article.title },
      },
      [`blocks/${id}/children`]: list(blocks),
      ...Object.fromEntries(blocks.map((block) => [`blocks/${withoutDashes(block.id)}`, block])),
    },
  };
}
