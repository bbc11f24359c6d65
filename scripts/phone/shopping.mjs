/** What a member does, one by one: what is opened, pressed or typed, and what the screen shows or where it leads. */
export const SHOPPING = [
  { press: 'blog-tab', shows: 'All posts' },
  { press: 'top-tab', shows: 'View on Amazon' },
  { press: 'name-brand-deals-tab', shows: 'Shop by Brand' },
  { press: 'profile-tab', shows: 'Account Actions' },
  { press: 'home-tab', shows: 'All Collections' },
  {
    open: 'https://korvanta.example/terms',
    shows: 'All Collections',
    leadsTo: 'https://korvanta.example/terms',
  },
  { open: 'amazon', shows: 'Sort: Featured' },
  { press: 'sort-filter-button', shows: 'Price Low to High' },
  { press: 'Price Low to High', shows: 'Sort: Price (Low)' },
  { open: 'deal/B0HOODIE00?singleItem=true', shows: 'Like deal' },
  { press: 'like-button', shows: 'Unlike deal' },
  { press: 'deal-comments-button', shows: 'No comments yet.' },
  { type: 'Warm, soft and wide', into: 'comment-composer-input', shows: 'Post' },
  { press: 'comment-composer-submit', shows: 'Comments (1)' },
  { open: 'blog-calendar', shows: 'Deal Calendar' },
  { press: 'calendar-open-search', shows: 'Find food deals and shopping events' },
  { type: 'sale', into: 'calendar-search-input', shows: 'Winter Sale Week' },
  // One window takes the place of another, and makes way for a link.
  { press: 'Winter Sale Week', shows: 'About this event' },
  { open: 'article/how-we-compare-prices', shows: 'How We Compare Prices' },
  { open: 'top', shows: 'View on Amazon' },
  { press: 'deal-slide-open-store', leadsTo: 'com.amazon.mobile.shopping.web://www.amazon.com/dp/' },
];

export const JOINING = [
  { open: 'giveaway', shows: 'Join Giveaway' },
  { press: 'giveaway-join-button', shows: 'Create your free account' },
  { press: 'continue-with-email-link', shows: 'Sign up' },
  { type: 'Robin Ashby', into: 'Full name', shows: 'Robin Ashby' },
  { type: 'robin@korvanta.example', into: 'email-input', shows: 'robin@korvanta.example' },
  { type: 'robin-likes-deals', into: 'password-input', shows: 'Sign up' },
  // The question lies over the giveaway.
  { press: 'email-submit-button', shows: 'I agree to receive marketing emails' },
];
