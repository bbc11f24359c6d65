import { Client } from '@notionhq/client';
import { NotionToMarkdown } from 'notion-to-md';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api, apiClient, type BlogPost, type NotionPageBundle } from '@korvanta/api';
import { type ContentFetch, createBundleFetch } from '@korvanta/blog/bundleFetch';
import { fixMarkdown } from '@korvanta/blog/fixMarkdown';
import { linkBlogImages, notionImageToMarkdown } from '@korvanta/blog/notionImages';

const API = { context: LOG_CONTEXTS.API };

const proxyFetch: ContentFetch = (address, options) => fetch(address, options);

const loadNotionPageBundle = (pageId: string) =>
  api.blog.getPageBundle(pageId).catch((error: unknown) => {
    logger.log(API, `Notion page bundle unavailable for ${pageId}, walking blocks via proxy:`, error);
    return null;
  });

/** An article's page as Markdown; empty where that fails. A bundle that is not given is asked for; null means none. */
export async function getMarkdownContent(
  post: Pick<BlogPost, 'id'>,
  options: { bundle?: NotionPageBundle | null } = {},
): Promise<string> {
  try {
    const bundle = options.bundle === undefined ? await loadNotionPageBundle(post.id) : options.bundle;
    // The credential is the backend's, which passes the requests on.
    const notionClient = new Client({
      auth: '',
      baseUrl: `${apiClient.getConfig().primaryUrl}/notion`,
      notionVersion: '2025-09-03',
      timeoutMs: 60_000,
      fetch: bundle ? createBundleFetch(bundle, proxyFetch) : proxyFetch,
    });
    const converter = new NotionToMarkdown({ notionClient });
    converter.setCustomTransformer('image', async (block) => notionImageToMarkdown(block));
    const blocks = linkBlogImages(await converter.pageToMarkdown(post.id));
    return fixMarkdown(converter.toMarkdownString(blocks).parent ?? '');
  } catch (error) {
    logger.error(API, 'Failed to convert Notion blocks to markdown:', error);
    return '';
  }
}
