import { useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { CachedImage } from '@/components/design-system/CachedImage';
import { LOG_CONTEXTS, logger } from '@/lib/logger';

import { dealPictureAddress } from './dealPicture';
import type { DealCardProps } from '../card/dealCardProps';
import { PaidShippingLabel } from '../PaidShippingLabel';
import { dealIdentity } from '../press/dealPress';

const PIXEL_RATIO = PixelRatio.get();

interface DealCardImageProps extends Pick<
  DealCardProps,
  'deal' | 'variant' | 'imageFetchPriority' | 'getFallbackProductImage'
> {
  layoutWidth: number;
  /** Without it the picture takes all that the texts leave. */
  height?: number;
}

/** The product, whole, on the card's white. */
export function DealCardImage(props: DealCardImageProps) {
  const { deal, variant = 'default', height, imageFetchPriority, getFallbackProductImage } = props;
  const identity = dealIdentity(deal);
  const [fallback, setFallback] = useState<{ identity: string; address?: string }>();
  const ownFallback = fallback?.identity === identity ? fallback : undefined;

  const askForFallback =
    getFallbackProductImage && !ownFallback
      ? async () => {
          setFallback({ identity });
          const address = await getFallbackProductImage(deal).catch((error: unknown) => {
            logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to load fallback image:', error);
            return deal.image ?? undefined;
          });
          setFallback((current) => (current?.identity === identity ? { identity, address } : current));
        }
      : undefined;

  return (
    <>
      <CachedImage
        source={
          ownFallback?.address ||
          dealPictureAddress(deal, props.layoutWidth, PIXEL_RATIO, `shared-deal-card-${variant}`)
        }
        recycleKey={deal.asin || identity}
        priority={imageFetchPriority === 'auto' ? undefined : imageFetchPriority}
        onError={askForFallback}
        style={
          height === undefined
            ? styles.picture
            : [styles.picture, { maxHeight: height - INSET, flexBasis: height }]
        }
      />
      {deal.requires_paid_shipping && (
        <View>
          <View style={styles.shipping}>
            <PaidShippingLabel />
          </View>
        </View>
      )}
    </>
  );
}

const INSET = 7;

const styles = StyleSheet.create({
  picture: { flex: 1, marginTop: INSET, marginHorizontal: INSET, borderRadius: 16 },
  shipping: { position: 'absolute', left: 10, right: 10, bottom: 10 },
});
