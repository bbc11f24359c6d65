import { PixelRatio } from 'react-native';

import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { dealPictureAddress } from '../picture/dealPicture';

const PIXEL_RATIO = PixelRatio.get();
export const PICTURE_SIDE = { phone: 140, tablet: 168 };

export const rowPictureAddress = (deal: ProductDeal, device: keyof typeof PICTURE_SIDE): string =>
  dealPictureAddress(deal, PICTURE_SIDE[device], PIXEL_RATIO, 'native-deal-list');
