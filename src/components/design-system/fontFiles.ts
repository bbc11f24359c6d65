/** Every font file of the app by the family name under which texts ask for it. */
export const FONT_FILES = {
  PlusJakartaSans: require('../../../assets/fonts/PlusJakartaSans-Regular.ttf'),
  PlusJakartaSansItalic: require('../../../assets/fonts/PlusJakartaSans-Italic.ttf'),
  PlusJakartaSansMedium: require('../../../assets/fonts/PlusJakartaSans-Medium.ttf'),
  PlusJakartaSansSemiBold: require('../../../assets/fonts/PlusJakartaSans-SemiBold.ttf'),
  PlusJakartaSansBold: require('../../../assets/fonts/PlusJakartaSans-Bold.ttf'),
  Nunito: require('../../../assets/fonts/Nunito-Regular.ttf'),
  NunitoMedium: require('../../../assets/fonts/Nunito-Medium.ttf'),
  NunitoSemiBold: require('../../../assets/fonts/Nunito-SemiBold.ttf'),
  NunitoBold: require('../../../assets/fonts/Nunito-Bold.ttf'),
};
