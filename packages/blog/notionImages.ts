import { parseAddress } from '@korvanta/utils/webAddress';

import { isAmazonHostname } from './links';

interface ImageBlock {
  type?: string;
  image?: {
    type?: string;
    external?: { url?: string };
    file?: { url?: string };
    caption?: { plain_text?: string; href?: string | null }[];
  };
}

const FILE_NAME = /[^/\\&?]+\.\w{3,4}(?=[?&]|$)/;

/** False leaves the block to the converter. */
export function notionImageToMarkdown(block: unknown): string | false {
  const { type, image } = (block ?? {}) as ImageBlock;
  const address = image?.type === 'external' ? image.external?.url : image?.file?.url;
  if (type !== 'image' || !address) return false;
  const caption = image?.caption ?? [];
  const text = caption.map((item) => item.plain_text ?? '').join('');
  const alt = text.trim() || address.match(FILE_NAME)?.[0] || 'image';
  const markdown = `![${alt.replace(/[\\[\]]/g, '\\$&')}](${address})`;
  const link = caption.find(({ href }) => href)?.href;
  return link ? `[${markdown}](${link})` : markdown;
}

const firstAmazonMarkdownLink = (markdown: string) =>
  Array.from(markdown.matchAll(/\[[^\]]*\]\((https?:\/\/[^\s)]+)\)/g), ([, target = '']) => target).find(
    (target) => isAmazonHostname(parseAddress(target)?.hostname ?? ''),
  );

/** A picture leads where the Amazon link under it leads. */
export const linkBlogImages = <Block extends { type?: string; parent: string }>(blocks: Block[]): Block[] =>
  blocks.map((block, index) => {
    if (block.type !== 'image' || block.parent.startsWith('[![')) return block;
    const target = firstAmazonMarkdownLink(blocks[index + 1]?.parent ?? '');
    return target ? { ...block, parent: `[${block.parent}](${target})` } : block;
  });
