import { FlashList } from '@shopify/flash-list';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

interface Deal {
  title: string;
  image: string;
  price: number;
}

const renderDeal = ({ item }: { item: Deal }) => (
  <View testID="deal-list-item" style={{ flexDirection: 'row', gap: 12, padding: 12 }}>
    <Image source={item.image} style={{ width: 130, height: 130 }} />
    <View style={{ flex: 1 }}>
      <Text>{item.title}</Text>
      <Text>{item.price}</Text>
    </View>
  </View>
);

const RAILS = ['winter_warmers', 'top_50', 'top50_promo_codes', 'ending_soon'];

function Rail({ slug }: { slug: string }) {
  const [deals, setDeals] = useState<Deal[]>([]);
  useEffect(() => {
    void fetch(`/rest/collections/carousel/${slug}?limit=5`)
      .then((answer) => answer.json())
      .then((page) => setDeals(page.deals));
  }, [slug]);
  return (
    <ScrollView horizontal style={{ height: 380 }}>
      {deals.map((deal, place) => (
        <View key={place} testID="deal-card" style={{ width: 220, padding: 8 }}>
          <Image source={deal.image} style={{ height: 200 }} />
          <Text>{deal.title}</Text>
          <Text>{deal.price}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const ShopWindow = () => RAILS.map((slug) => <Rail key={slug} slug={slug} />);

export default function Home() {
  const [deals, setDeals] = useState<Deal[]>([]);
  useEffect(() => {
    void fetch('/rest/deals?limit=20')
      .then((answer) => answer.json())
      .then(setDeals);
  }, []);
  const opacity = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[{ flex: 1 }, style]}>
      <FlashList data={deals} renderItem={renderDeal} ListHeaderComponent={ShopWindow} />
    </Animated.View>
  );
}
