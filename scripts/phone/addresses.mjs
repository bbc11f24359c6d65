import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { ROOT } from '../web-build/web-build.mjs';

const HOME = 'Weekly Giveaway';
const TOP = 'Korvanta Top 50';
const JOIN = 'I already have an account';

/** Every address with a text that it shows: to members, and to guests where they see something else. */
export const ADDRESSES = [
  ['home', HOME],
  ['home/collections', 'Featured Collections'],
  ['home/promo-codes', 'Browse by Category'],
  ['blog', 'Last post 2 hours ago'],
  ['blog/authors', '3 authors'],
  ['blog/authors/lena-voss', 'Posts by Lena Voss'],
  ['blog/content?slug=free-burger-days', 'How to claim'],
  ['collections', 'Featured Collections'],
  ['hot', TOP],
  ['name-brand-deals', 'Shop by Brand'],
  ['top', TOP],
  ['profile', 'SAVINGS RECEIPT', JOIN],
  ['amazon', 'Deals from Amazon'],
  ['article/how-we-compare-prices', 'How We Compare Prices'],
  ['article/authors/lena-voss', 'Posts by Lena Voss'],
  ['badges', 'Widget Welcome', JOIN],
  ['beauty', 'Top Beauty Products'],
  ['beauty/skin-care', 'Shop Skin Care'],
  ['beauty/subcategory?aisleSlug=skin-care', 'All Products'],
  ['bestbuy', 'Deals from Best Buy'],
  ['blog-calendar', 'Deal Calendar'],
  ['brand-funnel', '3 variants available'],
  ['brands', 'All Brands'],
  ['calendar-post?slug=free-burger-days', 'How to claim'],
  ['change-email', 'Send Code', JOIN],
  ['change-password', 'Update Password', JOIN],
  ['collection?slug=top_50', 'Search Korvanta Top 50'],
  ['collection/layout?slug=creator_nora', 'Small flat, big plans.'],
  ['community/forums/prime-week', 'This forum is locked'],
  ['community/posts/post-1', 'These headphones are finally'],
  ['community/users/member-jonas', 'Member since'],
  ['deal/B0HOODIE00?singleItem=true', 'COZY40'],
  ['deal-funnel', HOME],
  ['ebay', 'Deals from eBay', HOME],
  ['edit-name', 'Edit profile picture', JOIN],
  ['fashion', 'Browse categories →'],
  ['fashion/browse?audience=women&aisle=clothing', 'Activewear'],
  ['favorites', 'No favorites yet', 'Log in to save brands and categories'],
  ['favorites/liked-deals', 'No liked deals yet'],
  ['giveaway', 'Your Entries', 'Sign in to get your Golden Ticket'],
  ['giveaway-code', 'Share your code', JOIN],
  ['harlid-giveaway', 'Win Robot Vacuum and Mop'],
  ['history', 'Recently viewed'],
  ['household', 'Top Household Products'],
  ['household/grocery', 'Shop Grocery'],
  ['household/subcategory?aisleSlug=grocery', 'All Grocery'],
  ['name-brand-category?category=Tech', 'Top Picks'],
  ['notification-preferences', 'Deal alerts', JOIN],
  ['promo-codes', 'Browse by Category'],
  ['rate-app', 'Loving the deals?'],
  ['region', 'Choose your region'],
  ['search?pendingSearch=lamp', 'Floor Lamp'],
  ['search-landing', 'Searches you make will appear here.'],
  ['similar?title=lamp', 'Smart Color Bulbs'],
  ['snacks', 'Top Snacks Products'],
  ['snacks/beverages', 'Shop Beverages'],
  ['snacks/subcategory?aisleSlug=beverages', 'All Products'],
  ['sports', 'Top Sports Products'],
  ['sports/outdoor-recreation', 'Top Outdoor Recreation Products'],
  ['sports/subcategory?aisleSlug=outdoor-recreation', 'All Products'],
  ['tech', 'Top Tech Products'],
  ['tech/home-audio', 'Top Home Audio Products'],
  ['tech/subcategory?aisleSlug=home-audio', 'All Products'],
  ['toys', 'Top Toys Products'],
  ['toys/puzzles', 'Top Puzzles Products'],
  ['toys/subcategory?aisleSlug=puzzles', 'All Products'],
  ['walmart', 'Deals from Walmart'],
  ['email-preference', HOME, JOIN],
  ['app-icon', 'Pick the icon shown on your home screen.'],
  ['delete-account', 'This action cannot be undone.', JOIN],
  ['liked', 'No favorites yet', 'Log in to save brands and categories'],
  ['reset-password', 'Update Password', 'Set New Password'],
  ['savings', 'SAVINGS STATEMENT', 'Sign in to see your savings'],
  ['savings-wrapped', 'KORVANTA WRAPPED'],
  ['shopping-preferences', 'Category interests'],
  ['shopping-preferences?section=priorities', 'Deal priorities'],
  ['sms-phone-number', 'Phone Number (optional)', 'Sign in to manage SMS deals.'],
  ['admin/api-settings', 'Choose backend', HOME],
  ['admin/attribution', 'Attribution debugger', HOME],
  ['admin/deeplink-test', 'Ready to open', HOME],
  ['admin/design-system', 'Design system', HOME],
  ['admin/design-system/GlassTabBar', 'Design system', HOME],
  ['admin/feature-flags', 'PostHog ready', HOME],
  ['admin/fire-notification', 'Fire Test Notification', HOME],
  ['admin/memory', 'Since session start', HOME],
  ['admin/network-logger', 'Network Logger', HOME],
  ['admin/ota-info', 'OTA Update Info', HOME],
  ['admin/push-token', 'No token yet', HOME],
  ['admin/spin-wheel-test', 'Test-only spins', HOME],
  ['admin/storage-explorer', 'Storage Explorer', HOME],
  ['admin/ui-debug', 'Streamer mode', HOME],
];

/** Only what a build for phones holds: neither the workbench nor what automated test runs open. */
const ELSEWHERE = /^\(dev\)|^revyl-|_layout\.tsx$|^\+|\/\+/;

/** The routes that no address here opens. */
export const missingRoutes = () =>
  readdirSync(join(ROOT, 'src/routes'), { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.tsx') && !ELSEWHERE.test(file))
    .filter((file) => {
      const path = file
        .replace(/\.tsx$/, '')
        .replace(/\([^)]*\)\//g, '')
        .replace(/(^|\/)index$/, '');
      const pattern = new RegExp(`^${path.replace(/\[[^\]]*\]/g, '[^/]+')}$`);
      return path !== '' && !ADDRESSES.some(([address]) => pattern.test(address.split('?')[0]));
    });
