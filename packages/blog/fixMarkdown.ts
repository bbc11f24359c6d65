import { WEB_HOST } from '@korvanta/constants';

const EMPTY_LINK_BEFORE_ITS_TWIN = /(\S?)\[\s*\]\(([^)]+)\)\s*(\[[^\]]+\]\(\2\))/g;
const SPACE_LINK_AFTER_ITS_TWIN = /(\[[^\]]+\]\((https?:\/\/[^)]+)\))\[\s\]\(\2\)/g;
const LETTER_GLUED_TO_LINK = /(\]\([^)]+\))([a-z])/gi;
const INSECURE_OWN_ADDRESS = new RegExp(`http://((?:www\\.)?${WEB_HOST.replace(/\./g, '\\.')})`, 'g');

const repairLine = (line: string) =>
  line
    .trim()
    .replace(EMPTY_LINK_BEFORE_ITS_TWIN, (_, before, _target, link) => (before ? `${before} ${link}` : link))
    .replace(SPACE_LINK_AFTER_ITS_TWIN, '$1')
    .replace(LETTER_GLUED_TO_LINK, '$1 $2')
    .replace(INSECURE_OWN_ADDRESS, 'https://$1')
    .replace(/^#{1,5}\s/, '#$&');

/** Mends what the editor leaves around links, and sets the headings one level below the article's title. */
export function fixMarkdown(markdown: string): string {
  let isInCode = false;
  return markdown
    .split('\n')
    .map((line) => {
      const isFence = line.startsWith('```');
      if (isFence) isInCode = !isInCode;
      return isFence || isInCode ? line : repairLine(line);
    })
    .join('\n');
}
