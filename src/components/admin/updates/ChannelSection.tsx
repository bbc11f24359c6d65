import { AppText } from '@/components/design-system/AppText';
import { Flag, Sparkles, type IconComponent } from '@/components/design-system/icons';
import { buildChannel } from '@/lib/platform/updates';

import { ResultPill } from './ResultPill';
import type { UpdateTools } from './useUpdateTools';
import { Radio } from '../parts/diagnosticIcons';
import { look, TONES } from '../parts/look';
import { Section } from '../parts/page';
import { IconWell, ToolRow } from '../parts/rows';
import { SelectionTray } from '../parts/trays';

const BUILD_DEFAULT = 'build-default';

const CHANNELS = [
  { title: 'production', blurb: 'Live users · default ship channel', icon: Radio },
  { title: 'staging', blurb: 'Pre-prod builds · QA / dogfood', icon: Flag },
  { title: 'beta', blurb: 'Early access · experimental patches', icon: Sparkles },
];

interface OptionProps {
  title: string;
  blurb: string;
  icon: IconComponent;
  /** Only the chosen row has one. */
  hint: string | false;
  disabled: boolean;
  onPress: () => void;
}

const ChannelOptionCard = ({ icon, hint, ...row }: OptionProps) => (
  <ToolRow {...row} checked={!!hint} leading={<IconWell icon={icon} />}>
    {hint && <AppText style={[look.note, { color: TONES.blue.text }]}>{hint}</AppText>}
  </ToolRow>
);

export function ChannelSection({ tools }: { tools: UpdateTools }) {
  const { override, switchingTo, channelMessage } = tools;
  const ownRow = (
    <ChannelOptionCard
      title="Build default"
      blurb={override ? 'Tap to clear override' : `Currently on ${buildChannel ?? 'none'}`}
      icon={Radio}
      hint={!override && 'Active'}
      disabled={!override || !!switchingTo}
      onPress={tools.resetToBuildDefault}
    />
  );
  const channelRows = CHANNELS.map((channel) => ({
    key: channel.title,
    content: (
      <ChannelOptionCard
        {...channel}
        hint={channel.title === override && (switchingTo ? 'Switching…' : 'Override active')}
        disabled={!!switchingTo}
        onPress={() => void tools.switchChannel(channel.title)}
      />
    ),
  }));

  return (
    <Section label="Channel" hint="Switch the OTA channel. Applies immediately and checks for an update.">
      <SelectionTray
        selectedKey={override ?? BUILD_DEFAULT}
        rows={[{ key: BUILD_DEFAULT, content: ownRow }, ...channelRows]}
      />
      {channelMessage && (
        <ResultPill text={channelMessage} tone={/Downloaded|found/.test(channelMessage) ? 'green' : 'blue'} />
      )}
    </Section>
  );
}
