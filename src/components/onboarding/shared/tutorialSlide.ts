export interface TutorialSlide<Id extends number = number> {
  id: Id;
  /** Its name in events and test ids. */
  step:
    | 'welcome'
    | 'features'
    | 'promo_codes'
    | 'search'
    | 'notifications'
    | 'favorite_stores'
    | 'memberships'
    | 'rate_us'
    | 'referrals'
    | 'account';
  title: string;
  subtitle?: string;
  /** Absent where the slide has controls of its own. */
  nextLabel?: string;
}

/** Both tutorials have the same keys for what they share, each with its own wording. */
export type TutorialNamespace = 'components.tutorialBottomSheet' | 'components.legacyTutorialBottomSheet';

export const getTutorialPrimaryActionBottomSpacing = ({ step }: TutorialSlide): number | undefined =>
  step === 'promo_codes' ? 20 : undefined;
