import { FlashList } from '@shopify/flash-list';
import { createRoot } from 'react-dom/client';
import { Image, StyleSheet, Text, View } from 'react-native';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 14 },
  picture: { width: 128, height: 128 },
  texts: { flex: 1 },
});

/** Lists these deals, each as a picture, a title and a price in a row of the given height. */
function showDeals(deals, height) {
  const renderDeal = ({ item }) => (
    <View style={[styles.row, { height }]}>
      <Image source={{ uri: item.image }} resizeMode="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={3}>{item.title}</Text>
        <Text>{`$${item.discounted_price}`}</Text>
      </View>
    </View>
  );
  createRoot(document.getElementById('root')).render(
    <FlashList data={deals} renderItem={renderDeal} testID="bare-deals" />,
  );
}

let pager;

/** Pages through these pictures, each as high as the window. Further ones may be added. */
function showPictures(pictures) {
  pager ??= createRoot(document.getElementById('root'));
  const renderPicture = ({ item }) => (
    <Image source={{ uri: item }} resizeMode="contain" style={{ height: window.innerHeight }} />
  );
  pager.render(
    <FlashList data={pictures} renderItem={renderPicture} drawDistance={200} testID="bare-pager" />,
  );
}

Object.assign(window, { showDeals, showPictures });
