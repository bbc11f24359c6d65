export const PRIMARY_APP_ICON_PREVIEW = require('../../assets/images/icon.png');

/** The pictures of the icons that a shopper can pick. */
export const APP_ICON_PREVIEWS: Readonly<Record<string, number>> = {
  KvProfile1: require('../../assets/icons/alternate/kv-profile-1.png'),
  KvProfile2: require('../../assets/icons/alternate/kv-profile-2.png'),
  KvProfile3: require('../../assets/icons/alternate/kv-profile-3.png'),
  KvProfile4: require('../../assets/icons/alternate/kv-profile-4.png'),
  KvProfile5: require('../../assets/icons/alternate/kv-profile-5.png'),
  KvProfile6: require('../../assets/icons/alternate/kv-profile-6.png'),
  KvProfile7: require('../../assets/icons/alternate/kv-profile-7.png'),
  KvProfile8: require('../../assets/icons/alternate/kv-profile-8.png'),
  KvProfile9: require('../../assets/icons/alternate/kv-profile-9.png'),
  KvProfile10: require('../../assets/icons/alternate/kv-profile-10.png'),
  KvProfile11: require('../../assets/icons/alternate/kv-profile-11.png'),
  KvProfile12: require('../../assets/icons/alternate/kv-profile-12.png'),
  KvProfile13: require('../../assets/icons/alternate/kv-profile-13.png'),
  KvProfile14: require('../../assets/icons/alternate/kv-profile-14.png'),
  KvProfile15: require('../../assets/icons/alternate/kv-profile-15.png'),
  KvProfile16: require('../../assets/icons/alternate/kv-profile-16.png'),
  KvProfile17: require('../../assets/icons/alternate/kv-profile-17.png'),
  KvProfile18: require('../../assets/icons/alternate/kv-profile-18.png'),
};
