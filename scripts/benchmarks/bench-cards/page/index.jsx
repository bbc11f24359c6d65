import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IntlProvider } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { ProductCard } from '@/components/deal-card/ProductCard';
import { AuthContext } from '@/hooks/useAuth';
import { LikesContext } from '@/hooks/useLikes';
import { getMessages } from '@/lib/locale';

const styles = StyleSheet.create({ box: { width: 218, height: 396 }, picture: { flex: 1 } });

const ITEMS = {
  bare: ({ deal }) => (
    <View style={styles.box}>
      <Image source={{ uri: deal.image }} resizeMode="contain" style={styles.picture} />
      <Text numberOfLines={2}>{deal.title}</Text>
      <Text>{`$${deal.new_price}`}</Text>
    </View>
  ),
  // The fullest of the cards that the home tab shows by the dozen.
  card: ({ deal }) => <ProductCard deal={deal} preset="home-carousel" width={218} />,
  row: DealListItem,
};

const GUEST = { user: null, session: null, loading: false, signOut: async () => {} };
const NO_LIKES = { isLiked: () => false, getLikeCount: () => null, toggleLike: async () => {} };

const root = createRoot(document.getElementById('root'));
const settle = () => new Promise((resolve) => setTimeout(resolve, 600));

/** Milliseconds until the items are drawn, their effects have run and the page is laid out. */
function draw(Item, deals) {
  const start = performance.now();
  flushSync(() =>
    root.render(
      <IntlProvider locale="en" messages={getMessages('en')} timeZone="UTC">
        <AuthContext value={GUEST}>
          <LikesContext value={NO_LIKES}>
            <View>
              {deals.map((deal, place) => (
                <Item key={place} deal={deal} />
              ))}
            </View>
          </LikesContext>
        </AuthContext>
      </IntlProvider>,
    ),
  );
  document.body.getBoundingClientRect();
  return performance.now() - start;
}

/** Per item: mounting, being given another deal, being given the same again. */
async function measure(kind, deals) {
  const others = [...deals.slice(1), ...deals.slice(0, 1)];
  const times = [];
  for (const shown of [deals, others, others]) {
    times.push(draw(ITEMS[kind], shown) / deals.length);
    await settle();
  }
  draw(ITEMS[kind], []);
  await settle();
  return times;
}

Object.assign(window, { measure });
