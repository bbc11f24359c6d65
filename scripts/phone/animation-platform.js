export {
  IS_ANDROID,
  IS_IOS,
  IS_JEST,
  IS_WEB,
  IS_WINDOWS,
  IS_WINDOW_AVAILABLE,
} from 'react-native-reanimated/src/common/constants/platform';

export const SHOULD_BE_USE_WEB = true;
