import type { LucideIcon } from 'lucide-react-native';
import Baby from 'lucide-react-native/icons/baby';
import Book from 'lucide-react-native/icons/book';
import Briefcase from 'lucide-react-native/icons/briefcase';
import BriefcaseMedical from 'lucide-react-native/icons/briefcase-medical';
import Brush from 'lucide-react-native/icons/brush';
import Car from 'lucide-react-native/icons/car';
import Dog from 'lucide-react-native/icons/dog';
import Dumbbell from 'lucide-react-native/icons/dumbbell';
import FlaskConical from 'lucide-react-native/icons/flask-conical';
import Gamepad from 'lucide-react-native/icons/gamepad-2';
import Guitar from 'lucide-react-native/icons/guitar';
import Hammer from 'lucide-react-native/icons/hammer';
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import Shapes from 'lucide-react-native/icons/shapes';
import Shirt from 'lucide-react-native/icons/shirt';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Trees from 'lucide-react-native/icons/trees';
import Tv from 'lucide-react-native/icons/tv';

import type { DealCategoryId } from '@korvanta/constants/dealCategories';

export {
  DEAL_CATEGORY_ACCENT_COLORS as CATEGORY_ACCENT_COLORS,
  DEAL_CATEGORY_IDS as CATEGORY_IDS,
  DEAL_CATEGORY_TRANSLATION_KEYS as CATEGORY_TRANSLATION_KEYS,
  DEAL_CATEGORY_VALUES as CATEGORY_VALUE_MAP,
} from '@korvanta/constants/dealCategories';

export const CATEGORY_ICON_MAP: Readonly<Record<DealCategoryId, LucideIcon>> = {
  tech: Tv,
  home_kitchen: House,
  patio_lawn_garden: Trees,
  tools_home_improvement: Hammer,
  clothing_shoes_jewelry: Shirt,
  beauty_personal_care: Heart,
  baby_products: Baby,
  toys_games: Shapes,
  health_wellness: BriefcaseMedical,
  sports_outdoors: Dumbbell,
  books: Book,
  video_games: Gamepad,
  musical_instruments: Guitar,
  food_grocery: ShoppingCart,
  office_products: Briefcase,
  industrial_scientific: FlaskConical,
  arts_crafts: Brush,
  pet_supplies: Dog,
  automotive: Car,
};

/** For a category that has none. */
export const DEFAULT_CATEGORY_ICON = House;
