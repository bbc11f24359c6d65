import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { slugOf } from '../catalog/products';
import { DAY, MINUTE } from '../clock';
import { defineFeature } from '../feature';
import { collections } from '../seed/collections';
import type { Table } from '../supabase/Database';

const PRIME = {
  cta_action: 'external',
  cta_url: 'https://www.amazon.com/amazonprime',
  platforms: ['native_profile'],
  membership_offer: 'amazon_prime',
};

/** Switched off; `is_active` on the control page brings one up at the next start. */
const UPDATE = {
  type: 'update',
  is_active: false,
  platforms: ['native'],
  cta_text: 'Update',
  cta_action: 'external',
  android_store_url: 'https://play.google.com/store/apps/details?id=com.korvanta.app',
};

const tab = { title: null, icon: null };

/** What the team steers without a release: the app's settings, seasonal tags, popups and cards between deals. */
export default defineFeature(({ clock }) => {
  const byTeam = (rows: Table['rows'], key: Table['key'] = 'id'): Table => ({
    rows: rows.map((row, index) => ({
      id: `row-${index + 1}`,
      created_at: clock.iso(-index * MINUTE),
      updated_at: clock.iso(),
      ...row,
    })),
    key,
    read: 'all',
    write: 'nobody',
  });
  const setting = (key: string, data: object) => ({
    config_key: key,
    config_data: data,
    is_active: true,
    description: null,
  });

  return {
    tables: {
      app_config: byTeam([
        setting('logo_variant', { imageUrl: null }),
        setting('tab_titles', {
          home: tab,
          blog: tab,
          hot: tab,
          'name-brand-deals': tab,
          'promo-codes': tab,
          profile: tab,
        }),
        setting('giveaway', {
          drawDate: clock.iso(6 * DAY),
          startDate: clock.iso(-1 * DAY),
          activeText: 'Draw in',
          expiredText: 'The draw is over',
          title: 'Win a $500 Gift Card',
          description: 'Spin the wheel every day: each win is an entry.',
          imageUrl: 'media://giveaway/poster/public',
          imageUrlEs: null,
          badgeText: 'Giveaway',
          previousWinner: 'Jonas P.',
          prizeName: '$500 Gift Card',
          prizeImageUrl: 'media://giveaway/trophy/public',
          termsAndConditions:
            'One winner is drawn at random. No purchase necessary. Open to residents of the United States aged 18 or over.',
          showInterstitial: true,
          recentWinners: [
            {
              name: 'Jonas P.',
              profilePictureUrl: 'media://people/member-jonas/public',
              winDate: clock.iso(-1 * DAY),
              prize: '$500 Gift Card',
            },
            {
              name: 'Amelie R.',
              profilePictureUrl: 'media://people/member-amelie/public',
              winDate: clock.iso(-8 * DAY),
              prize: 'Wireless Earbuds',
            },
            {
              name: 'Rosa M.',
              profilePictureUrl: null,
              winDate: clock.iso(-15 * DAY),
              prize: '$250 Gift Card',
            },
          ],
        }),
        setting('home_quick_actions', {
          items: [
            shortcut('explore', 'Explore', 'Explorar', 'Stöbern', { type: 'explore' }),
            shortcut('weekly-giveaway', 'Weekly Giveaway', 'Sorteo semanal', 'Gewinnspiel der Woche', {
              type: 'giveaway',
            }),
            shortcut('ending-soon', 'Ending Soon', 'Terminan pronto', 'Endet bald', {
              type: 'collection',
              slug: 'ending_soon',
            }),
            shortcut('name-brands', 'Name Brands', null, 'Marken', {
              type: 'url',
              url: 'korvanta://name-brand-deals',
            }),
            shortcut('all-collections', 'All Collections', 'Colecciones', 'Alle Kollektionen', {
              type: 'all_collections',
            }),
            {
              ...shortcut('stores', 'View all stores', 'Ver tiendas', 'Alle Shops', {
                type: 'view_all_stores',
              }),
              enabled: false,
            },
          ],
        }),
        setting('app_icon', { default: null, overrides: [] }),
      ]),
      seasonal_badges: byTeam([
        {
          is_active: true,
          badge_text: 'Winter Sale',
          background_colors: ['#E0F2FE', '#BAE6FD'],
          text_color: '#0369A1',
          icon: 'snowflake',
        },
        {
          is_active: false,
          badge_text: 'Back to School',
          background_colors: ['#FEF9C3'],
          text_color: '#A16207',
          icon: 'star',
        },
      ]),
      collections: byTeam(
        collections.map(({ slug }) => ({
          slug,
          marketplace_id: getMarketplaceCapabilities('US').marketplace_id,
          last_refreshed_at: clock.iso(-25 * MINUTE),
        })),
        'slug',
      ),
      promotional_popups: byTeam([
        popup("Today's promo codes", {
          body: 'Checked this morning, ready to copy.',
          image_url: 'media://covers/promo-codes/public',
          cta_text: 'Show me',
          cta_action: 'navigate',
          cta_url: '/collection?slug=promo_codes_only',
          platforms: ['native'],
        }),
        popup('Free delivery with Prime', {
          cta_text: 'Try it free',
          cta_action: 'external',
          cta_url: 'https://www.amazon.com/amazonprime',
          show_affiliate_disclosure: true,
          platforms: ['native_profile'],
          membership_offer: 'amazon_prime',
        }),
        popup('Free delivery with Walmart+', {
          cta_text: 'Start a trial',
          cta_action: 'external',
          cta_url: 'https://www.walmart.com/plus',
          show_affiliate_disclosure: true,
          platforms: ['native_profile'],
          membership_offer: 'walmart_plus',
        }),
        popup('Last call: 30 days of Prime', {
          ...PRIME,
          cta_text: 'Start now',
          priority: 30,
          end_date: clock.iso(2 * MINUTE),
        }),
        popup('Movies and more with Prime', { ...PRIME, display_frequency: 'always', priority: 20 }),
        popup('A new version is here', {
          ...UPDATE,
          body: 'Faster lists and fewer taps to a deal.',
          secondary_cta_text: 'Later',
          min_app_version_android: '99.0.0',
        }),
        popup('Time to update', {
          ...UPDATE,
          body: 'This version can no longer show deals. Please update to go on.',
          priority: 20,
          suggested_update_enabled: false,
          mandatory_update_enabled: true,
          mandatory_min_version_android: '99.0.0',
        }),
      ]),
      popup_events: {
        rows: [],
        key: 'id',
        read: 'nobody',
        write: 'append',
        defaults: () => ({ created_at: clock.iso() }),
      },
      interstitial_section_enabled: byTeam(
        Object.entries({
          'mobile:explore': ['instagram', 'tiktok', 'giveaway', 'hotdeals'],
          'mobile:top50': ['instagram', 'trustpilot'],
          'mobile:deals': ['instagram', 'tiktok', 'trustpilot', 'giveaway'],
        }).flatMap(([section, types]) => types.map((type) => ({ section, type, enabled: true }))),
      ),
      interstitial_global_configs: byTeam([
        interstitial('instagram', 15, 3, 0, social('instagram')),
        interstitial('tiktok', 20, 2, 1, social('tiktok')),
        interstitial('trustpilot', 25, 1, 2, {
          title: 'Enjoying Korvanta?',
          subtitle: 'Help others discover great deals',
          ctaText: 'Leave a Review',
          linkUrl: 'https://www.trustpilot.com',
        }),
        interstitial('giveaway', 40, -1, 3, {}),
        interstitial('hotdeals', 30, 2, 4, {}),
      ]),
      active_explore_feed_cards: byTeam([
        booking(clock.now(), 'US', 'collection', 'cozy_home'),
        booking(clock.now(), 'CA', 'asin', 'B0HOODIE00'),
      ]),
    },
  };
});

/** A day with the present in its middle. */
const booking = (now: number, market: string, kind: string, value: string) => ({
  id: `booking-${market}`,
  market,
  brand: 'Hollowbrook',
  headline: 'Stay in, stay warm',
  offer: 'Up to 45% off, today only',
  image_url: 'media://bookings/cozy/public',
  destination_kind: kind,
  destination_value: value,
  discount_pct: 45,
  every_n: 12,
  starts_at: new Date(now - DAY / 2).toISOString(),
  ends_at: new Date(now + DAY / 2).toISOString(),
});

const shortcut = (id: string, en: string, es: string | null, de: string, target: object) => ({
  id,
  label: { en, es, de },
  enabled: true,
  target,
});

const popup = (title: string, details: object) => ({
  type: 'promotional',
  title,
  body: null,
  image_url: null,
  secondary_cta_text: null,
  secondary_cta_action: null,
  secondary_cta_url: null,
  android_store_url: null,
  show_affiliate_disclosure: false,
  is_active: true,
  audience: 'all',
  test_user_ids: null,
  display_frequency: 'once',
  priority: 10,
  start_date: null,
  end_date: null,
  min_app_version_ios: null,
  min_app_version_android: null,
  suggested_update_enabled: null,
  mandatory_update_enabled: null,
  mandatory_min_version_ios: null,
  mandatory_min_version_android: null,
  mandatory_title: null,
  mandatory_body: null,
  is_mandatory: false,
  posthog_feature_flag: null,
  membership_offer: null,
  ...details,
});

const interstitial = (
  type: string,
  everyN: number,
  perSession: number,
  priority: number,
  settings: object,
) => ({
  type,
  type_config: settings,
  frequency_strategy: 'fixed',
  frequency_every_n: everyN,
  frequency_min: null,
  frequency_max: null,
  max_per_session: perSession,
  priority,
});

const social = (platform: 'instagram' | 'tiktok') => ({
  platform,
  handle: 'korvantaapp',
  posts: ['Five finds for small change', 'The kettle everybody asks about', 'Desk setup on a budget'].map(
    (title, index) => ({
      id: `${platform}-${index + 1}`,
      title,
      imageUrl: `media://covers/${slugOf(title)}/public`,
      linkUrl:
        platform === 'instagram'
          ? 'https://www.instagram.com/korvantaapp'
          : 'https://www.tiktok.com/@korvantaapp',
      handle: 'korvantaapp',
      isActive: true,
      displayOrder: index,
      viewCount: 12_400 + index * 8_100,
      likeCount: 940 + index * 310,
      commentCount: 41 + index * 12,
    }),
  ),
});
