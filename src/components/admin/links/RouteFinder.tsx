import { useRouter, type Href } from 'expo-router';
import { useState } from 'react';

import { redirectSystemPath } from '@/components/app-shell/redirectSystemPath';
import { AppButton } from '@/components/design-system/AppButton';
import { AppText } from '@/components/design-system/AppText';

import { LinkField } from './LinkField';
import { look } from '../parts/look';
import { Card } from '../parts/page';
import { ToolButton } from '../parts/ToolButton';

/** Treats a typed link as one that the phone hands to the running app: shows its route, and opens it. */
export function RouteFinder() {
  const router = useRouter();
  const [link, setLink] = useState('');
  const [route, setRoute] = useState<string>();

  const changeLink = (text: string) => {
    setLink(text);
    setRoute(undefined);
  };

  return (
    <Card>
      <LinkField
        accessibilityLabel="Link"
        placeholder="korvanta://top"
        value={link}
        onChangeText={changeLink}
      />
      <ToolButton
        label="Find its route"
        onPress={() => setRoute(redirectSystemPath({ path: link.trim(), initial: false }))}
      />
      {route !== undefined && (
        <AppText selectable testID="mapped-route" style={look.code}>
          {route || 'None: the attribution service opens this link.'}
        </AppText>
      )}
      {!!route && (
        <AppButton label="Open" variant="secondary" onPress={() => router.navigate(route as Href)} />
      )}
    </Card>
  );
}
