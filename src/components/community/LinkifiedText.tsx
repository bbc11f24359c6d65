import { StyleSheet, Text } from 'react-native';

import type { AppTextProps } from '@/components/design-system/AppText';
import { linkKeyProps } from '@/components/design-system/linkKeyProps';
import { useAnalytics } from '@/hooks/useAnalytics';
import { linkifyText, type LinkSegment, withoutDirectionOverrides } from '@/lib/community/linkifyText';
import { openContentLink } from '@/lib/navigation/openContentLink';
import { COMMUNITY_EVENTS } from '@korvanta/community-analytics';

import { MemberText } from './MemberText';

interface LinkifiedTextProps extends Omit<AppTextProps, 'children'> {
  text: string;
  /** Where the text stands, as reported with a press. */
  surface: 'community_post' | 'community_comment' | 'deal_comment';
}

/** A member's text, with its web addresses as short links that open outside the app. */
export function LinkifiedText({ text, surface, ...props }: LinkifiedTextProps) {
  const segments = linkifyText(withoutDirectionOverrides(text));
  return (
    <MemberText {...props}>
      {segments.map((segment, index) =>
        segment.type === 'link' ? <Link key={index} link={segment} surface={surface} /> : segment.text,
      )}
    </MemberText>
  );
}

function Link({ link, surface }: { link: LinkSegment; surface: string }) {
  const { track } = useAnalytics();
  function open() {
    track(COMMUNITY_EVENTS.linkClicked, { domain: link.domain, surface });
    openContentLink(link.url).catch(() => {});
  }
  return (
    <Text
      accessibilityRole="link"
      accessibilityHint={link.domain}
      testID="linkified-text-link"
      onPress={open}
      {...linkKeyProps(open)}
      style={styles.link}
    >
      {link.label}
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { color: '#2563eb', textDecorationLine: 'underline' },
});
