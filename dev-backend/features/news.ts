import { type Context, Hono } from 'hono';

import { refuse } from '../caller';
import { pageOf } from '../catalog/paging';
import { slugOf } from '../catalog/products';
import { DAY } from '../clock';
import { defineFeature } from '../feature';
import { type Article, readArticles } from '../news/articles';
import { pageBundle, pageIdOf } from '../news/blocks';
import { mediaPicture } from '../pictures/photo';
import { drawTile } from '../pictures/tiles';
import { authors } from '../seed/authors';

/** Articles, their authors and categories, and the content service that holds their texts. */
export default defineFeature(({ catalog, clock }) => {
  const articles = readArticles();
  const day = (offset: number | undefined) =>
    offset === undefined ? null : clock.iso(offset * DAY).slice(0, 10);
  /** Words of a name at Amazon, or a retailer and the place of a deal among its own: "walmart 3". */
  const productFor = (name: string) => {
    const [, retailer, place] = name.match(/^(amazon|walmart) (\d+)$/) ?? [];
    const deal = retailer
      ? catalog
          .listed('US')
          .filter((each) => each.retailer === retailer && each.endsAt === null)
          .at(Number(place))
      : catalog.byName(name);
    return deal && `${deal.retailer}:${deal.productId}`;
  };
  const bundleOf = (article: Article) => pageBundle(article, productFor);

  const wire = (article: Article) => {
    const author = authors.find(({ slug }) => slug === article.author);
    return {
      id: article.id,
      slug: article.slug,
      title: article.title,
      description: article.lacks.includes('description') ? null : article.summary,
      tags: article.tags,
      page_cover: article.lacks.includes('cover') ? null : `media://covers/${article.slug}/public`,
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
      .filter((tag) => tag !== 'Research' && tag !== 'Press')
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
    const cursor = c.req.query('start_cursor');
    const article = byPageId(pageIdOf(key.split('/')[1] ?? ''));
    const reply = article && bundleOf(article).responses[cursor ? `${key}?cursor=${cursor}` : key];
    return reply ? c.json(reply) : c.json({ object: 'error', status: 404, code: 'object_not_found' }, 404);
  };

  const rest = new Hono()
    .get('/blog', (c) => page(c, byTag(c)))
    .get('/blog/search', (c) => {
      const text = (c.req.query('q') ?? '').toLowerCase();
      return page(
        c,
        articles.filter(({ title, summary, lines }) =>
          [title, summary, ...lines].some((line) => line.toLowerCase().includes(text)),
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
      const blocks = () => (article.lacks.includes('bundle') ? null : bundleOf(article));
      return c.json({ ...wire(article), ...(withContent && { blocks: blocks() }) });
    })
    .get('/notion/pages/:id/bundle', (c) =>
      c.json(bundleOf(byPageId(c.req.param('id')) ?? refuse(404, 'no such page'))),
    )
    .get('/notion/*', contentService);
  const web = new Hono().get('/og/blog/:slug', (c) =>
    mediaPicture(drawTile(`covers/${c.req.param('slug')}`)),
  );
  return { rest, web };
});
