import { useState } from 'react';

import { dealIdentity } from './dealPress';
import type { DealCardProps } from '../card/dealCardProps';

/** Lets a screen that brings a modal of its own take a card's press. */
export function useProductDetailModal(card: DealCardProps, handlePressCard: () => void) {
  const identity = dealIdentity(card.deal);
  const [openFor, setOpenFor] = useState<string>();
  if (openFor !== undefined && openFor !== identity) setOpenFor(undefined);

  function onOpenChange(open: boolean) {
    setOpenFor(open ? identity : undefined);
    (open ? card.onProductDetailOpen : card.onProductDetailClose)?.(card.deal);
  }

  const opensModal = card.ProductDetailModal && !card.openDetailPage;
  return {
    isModalOpen: openFor === identity,
    onOpenChange,
    handleCardPress: opensModal ? () => onOpenChange(true) : handlePressCard,
  };
}
