import { RootScreenRedirect } from '@/components/app-shell/RootScreenRedirect';

const COLLECTIONS = { screen: 'home', params: { screen: 'collections', initial: false } };

export default function LegacyCollectionsRedirect() {
  return <RootScreenRedirect name="(tabs)" params={COLLECTIONS} />;
}
