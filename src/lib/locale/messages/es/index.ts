import account from './account.json';
import blog from './blog.json';
import collections from './collections.json';
import common from './common.json';
import community from './community.json';
import deals from './deals.json';
import designSystem from './design-system.json';
import filters from './filters.json';
import home from './home.json';
import native from './native.json';
import onboarding from './onboarding.json';
import profile from './profile.json';
import prompts from './prompts.json';
import rewards from './rewards.json';
import { catalogFrom } from '../../catalogFrom';

/** The Spanish catalog. */
export default catalogFrom([
  common,
  home,
  deals,
  filters,
  collections,
  account,
  profile,
  rewards,
  community,
  blog,
  onboarding,
  prompts,
  native,
  designSystem,
]);
