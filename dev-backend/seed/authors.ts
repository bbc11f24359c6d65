export const authors = [
  {
    id: 'author-1',
    slug: 'priya-shah',
    name: 'Priya Shah',
    title: 'Food and Home Editor',
    location: 'Austin, Texas',
    bio: 'Priya has tested more kettles than she admits. She writes about everything that ends up in a kitchen.',
    socials: { instagram: 'https://www.instagram.com/korvantaapp', email: 'priya@korvanta.example' },
  },
  {
    id: 'author-2',
    slug: 'marco-bell',
    name: 'Marco Bell',
    title: 'Tech Editor',
    location: 'Portland, Oregon',
    bio: 'Marco compares prices for fun and headphones for a living.',
    socials: { linkedin: 'https://www.linkedin.com' },
  },
  {
    id: 'author-3',
    slug: 'lena-voss',
    name: 'Lena Voss',
    title: 'Shopping Guides',
    location: 'Chicago, Illinois',
    bio: 'Lena explains how deals work, so that they work for you.',
    socials: {},
  },
];
