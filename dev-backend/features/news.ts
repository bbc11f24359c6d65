import { type Context, Hono } from 'hono';

import { refuse } from '../caller';
import { pageOf } from '../catalog/paging';
import { slugOf } from '../catalog/products';
import { DAY } from '../clock';
import { defineFeature } from '../feature';
import { type Article, readArticles } from '../news/articles';
import { pageBundle } from '../news/blocks';
import { authors } from '../seed/authors';

/** Articles, their authors and categories, and the content service that holds their texts. */
export default defineFeature(({ catalog, clock }) => {
  const articles = readArticles();
  const day = (offset: number | undefined) =>
    offset === undefined ? null : clock.iso(offset * DAY).slice(0, 10);
  const productFor = (name: string) => catalog.byName(name)?.productId;
  const bundleOf = (article: Article) => pageBundle(article, productFor);

  const wire = (article: Article) => {
    const author = authors.find(({ slug }) => slug === article.author);
    return {
      id: article.id,
      slug: article.slug,
      title: article.title,
      description: article.lines[0],
      tags: article.tags,
      page_cover: `media://covers/${article.slug}/public`,
      publish_date: day(article.published),
      deal_live_date: day(article.live),
      deal_end_date: day(article.ends),
      video_url: null,
      author: author?.name,
      author_name: author?.name,
      author_slug: author?.slug,
      author_title: author?.title,
      author_avatar_url: author && `media://people/${author.slug}/public`,
    };
  };
  const wireAuthor = (author: (typeof authors)[number]) => ({
    ...author,
    avatar_url: `media://people/${author.slug}/public`,
    post_count: articles.filter((article) => article.author === author.slug).length,
  });
  const categories = () =>
    [...new Set(articles.flatMap(({ tags }) => tags))]
      .filter((tag) => tag !== 'Research')
      .map((name) => ({
        name,
        slug: slugOf(name),
        post_count: articles.filter(({ tags }) => tags.includes(name)).length,
      }));

  const page = (c: Context, found: Article[]) => {
    const { items, page: number, hasMore } = pageOf(found, c.req.query());
    return c.json({ posts: items.map(wire), page: number, has_next: hasMore, categories: categories() });
  };
  const byTag = (c: Context) => {
    const tag = c.req.query('tag') ?? c.req.query('category');
    return articles.filter(({ tags }) => !tag || tags.some((own) => slugOf(own) === slugOf(tag)));
  };
  const byPageId = (id: string) =>
    articles.find((article) => article.id.replace(/-/g, '') === id.replace(/-/g, '').toLowerCase());

  /** Replies of the content service itself, for an article whose bundle cannot be had. */
  const contentService = (c: Context) => {
    const key = c.req.path
      .replace(/^.*\/notion\/(v1\/)?/, '')
      .replace(/-/g, '')
      .toLowerCase();
    const id = key.split('/')[1] ?? '';
    const article = byPageId(id) ?? articles.find((own) => `blocks/${id}` in bundleOf(own).responses);
    const responses: Record<string, object> = article ? bundleOf(article).responses : {};
    return responses[key]
      ? c.json(responses[key])
      : c.json({ object: 'error', status: 404, code: 'object_not_found' }, 404);
  };

  const rest = new Hono()
    .get('/blog', (c) => page(c, byTag(c)))
    .get('/blog/search', (c) => {
      const text = (c.req.query('q') ?? '').toLowerCase();
      return page(
        c,
        articles.filter(({ title, lines }) =>
          [title, ...lines].some((line) => line.toLowerCase().includes(text)),
        ),
      );
    })
    .get('/blog/categories', (c) => c.json({ categories: categories() }))
    .get('/blog/taxonomy', (c) => c.json({ categories: categories(), tags: [] }))
    .get('/blog/authors', (c) => c.json({ authors: authors.map(wireAuthor) }))
    .get('/blog/authors/:slug', (c) => {
      const author =
        authors.find(({ slug }) => slug === c.req.param('slug')) ?? refuse(404, 'no such author');
      return c.json({
        author: wireAuthor(author),
        posts: articles.filter((article) => article.author === author.slug).map(wire),
      });
    })
    .get('/blog/:slug', (c) => {
      const article =
        articles.find(({ slug }) => slug === c.req.param('slug')) ?? refuse(404, 'no such article');
      const withContent = c.req.query('include_content') === 'true';
      return c.json({ ...wire(article), ...(withContent && { blocks: bundleOf(article) }) });
    })
    .get('/notion/pages/:id/bundle', (c) =>
      c.json(bundleOf(byPageId(c.req.param('id')) ?? refuse(404, 'no such page'))),
    )
    .get('/notion/*', contentService);
  return { rest };
});
