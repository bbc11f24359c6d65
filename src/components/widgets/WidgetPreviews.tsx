import { Image, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import type { WidgetContainer, WidgetElement, WidgetSize } from '@/lib/platform/widgetElements';
import { ANDROID_WIDGET_RENDER_SIZES, IOS_FAMILY_SIZES } from '@/lib/widgets/layout';
import { TopPicksHeroAndroid, TopPicksLargeAndroid } from '@/lib/widgets/views/androidViews';
import { TopPicksMediumIOS, TopPicksSmallIOS } from '@/lib/widgets/views/iosViews';
import type { WidgetContent } from '@/lib/widgets/views/parts';

/** A browser finds out the kind of any picture by itself, but for a drawing. */
const dataAddress = (base64: string) =>
  `data:image/${base64.startsWith('PHN2Z') ? 'svg+xml' : 'png'};base64,${base64}`;

function arrangement({ kind, centersHorizontally, centersVertically }: WidgetContainer): ViewStyle {
  const horizontal = centersHorizontally ? 'center' : 'flex-start';
  const vertical = centersVertically ? 'center' : 'flex-start';
  return kind === 'row'
    ? { flexDirection: 'row', justifyContent: horizontal, alignItems: vertical }
    : { justifyContent: vertical, alignItems: horizontal };
}

function Drawn({ element }: { element: WidgetElement }) {
  if (element.kind === 'spacer') return <View style={element.style} />;
  if (element.kind === 'picture') {
    return <Image source={{ uri: dataAddress(element.base64) }} resizeMode="contain" style={element.style} />;
  }
  if (element.kind === 'text') {
    return (
      <Text style={element.style} numberOfLines={element.maxLines} allowFontScaling={false}>
        {element.text}
      </Text>
    );
  }
  return (
    <View style={[arrangement(element), element.style]}>
      {element.children.map((child, place) =>
        element.kind === 'box' && place > 0 ? (
          <View key={place} style={[styles.layer, element.alignsToEnd ? styles.atEnd : styles.atStart]}>
            <Drawn element={child} />
          </View>
        ) : (
          <Drawn key={place} element={child} />
        ),
      )}
    </View>
  );
}

/** All four widgets as plain views, on a wallpaper, at the sizes that they have on a phone. */
export function WidgetPreviews({ content }: { content: WidgetContent }) {
  const { hero, topPicks } = ANDROID_WIDGET_RENDER_SIZES;
  const widgets: [WidgetSize, WidgetElement][] = [
    [topPicks, TopPicksLargeAndroid(content, topPicks.width)],
    [hero, TopPicksHeroAndroid(content, hero.width)],
    [IOS_FAMILY_SIZES.small, TopPicksSmallIOS(content)],
    [IOS_FAMILY_SIZES.medium, TopPicksMediumIOS(content)],
  ];
  return (
    <View style={styles.wallpaper}>
      {widgets.map(([size, element], place) => (
        <View key={place} style={[size, styles.widget]}>
          <Drawn element={element} />
        </View>
      ))}
    </View>
  );
}

/** The ranked picks and the hero deal, each under its caption. */
export function AndroidWidgetPreviews({
  content,
  captions,
}: {
  content: WidgetContent;
  captions: [string, string];
}) {
  const { hero, topPicks } = ANDROID_WIDGET_RENDER_SIZES;
  return (
    <View style={[styles.wallpaper, styles.column]}>
      <Text style={styles.caption}>{captions[0]}</Text>
      <View style={[topPicks, styles.widget]}>
        <Drawn element={TopPicksLargeAndroid(content, topPicks.width)} />
      </View>
      <Text style={styles.caption}>{captions[1]}</Text>
      <View style={[hero, styles.widget]}>
        <Drawn element={TopPicksHeroAndroid(content, hero.width)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  wallpaper: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 4,
    paddingBottom: 24,
    borderRadius: 16,
    backgroundColor: '#33415C',
  },
  column: { flexDirection: 'column', flexWrap: 'nowrap' },
  caption: { marginTop: 16, color: '#FFFFFF' },
  widget: { maxWidth: '100%', borderRadius: 22, overflow: 'hidden' },
  layer: { position: 'absolute', top: 0 },
  atStart: { left: 0 },
  atEnd: { right: 0 },
});
