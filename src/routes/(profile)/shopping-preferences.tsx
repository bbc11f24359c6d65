export { ShoppingPreferencesScreen as default } from '@/components/preferences/ShoppingPreferencesScreen';
