import type { Ref } from 'react';
import { View } from 'react-native';
import Svg, {
  Defs,
  FeDropShadow,
  Filter,
  G,
  Line,
  Path,
  RadialGradient,
  Rect,
  Stop,
  Text,
  type TextProps,
} from 'react-native-svg';
import { useLocale, useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import type { UserSavingsResponse } from '@korvanta/api';

import { SAVINGS_ORANGE, TAG_OUTLINE, tornEdge } from '../receiptParts';
import { headlineAmount, rankOf } from '../savingsFigures';
import { CANVAS, RECEIPT_FONTS } from './receiptCanvas';
import { ReceiptConfetti } from './WrappedConfetti';

export interface ReceiptRow {
  label: string;
  value: string;
}

interface WrappedReceiptArtworkProps {
  data: UserSavingsResponse;
  rows: readonly ReceiptRow[];
  year: number;
  width: number;
  /** The picture to share brings its own ground, confetti and title. */
  forExport?: boolean;
  svgRef?: Ref<Svg>;
}

/** The face is bold by itself: with a weight besides, it would be thickened twice. */
const Bold = (props: TextProps) => <Text fontFamily={RECEIPT_FONTS.bold} fill="#FFFFFF" {...props} />;

export function WrappedReceiptArtwork({
  data,
  rows,
  width,
  forExport,
  svgRef,
  ...props
}: WrappedReceiptArtworkProps) {
  const t = useTranslations('components.savings');
  const amount = headlineAmount(data, useLocale());
  const year = String(props.year);
  const percentile = data.yearly_percentile ?? 0;
  const rank = percentile > 0 ? rankOf(Math.min(100, percentile)) : null;
  // Yen and riyals reach lengths at which even the smaller size would leave the canvas.
  const amountSize = amount.length > 7 ? Math.min(60, Math.floor(640 / amount.length)) : 84;

  return (
    <View accessible role="img" accessibilityLabel={t('wrappedA11y', { amount, year })}>
      <Svg
        ref={svgRef}
        width={width}
        height={(width * CANVAS.height) / CANVAS.width}
        viewBox={`0 0 ${CANVAS.width} ${CANVAS.height}`}
      >
        {forExport && (
          <>
            <Rect {...CANVAS} fill="#77787A" />
            <ReceiptConfetti />
          </>
        )}
        <Rect x={90} y={35} width={220} height={32} rx={16} fill="#000000" opacity={0.3} />
        <Path
          d={TAG_OUTLINE}
          transform="translate(106 43) scale(0.6667)"
          fill="none"
          stroke={SAVINGS_ORANGE}
          strokeWidth={2.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        {forExport && <Title>{t('wrapped')}</Title>}
        <Bold x={200} y={164} textAnchor="middle" fontSize={amountSize} letterSpacing={-4.2}>
          {amount}
        </Bold>
        <Text
          x={200}
          y={196}
          textAnchor="middle"
          fontFamily={RECEIPT_FONTS.regular}
          fontSize={18}
          fill="#FFFFFF"
        >
          {t('savedInYear', { year })}
        </Text>
        {rank && (
          <G transform="rotate(-5 200 250)">
            <Rect
              x={128}
              y={225}
              width={144}
              height={57}
              rx={8}
              fill="none"
              stroke={SAVINGS_ORANGE}
              strokeWidth={3}
            />
            <Bold x={200} y={248} textAnchor="middle" fontSize={20}>
              {t('rankTop', { percent: rank.top })}
            </Bold>
            <Bold x={200} y={268} textAnchor="middle" fontSize={9} letterSpacing={1.6}>
              {t('rankAllSavers')}
            </Bold>
          </G>
        )}
        <G transform="rotate(-2.5 200 435)">
          <Paper hasShadow={!forExport} />
          <Bold x={76} y={363} fontSize={10} letterSpacing={1.4} fill={greys.ink}>
            {t('theReceipt')}
          </Bold>
          <Bold x={324} y={363} textAnchor="end" fontSize={9} letterSpacing={1} fill={greys.faint}>
            {t('receiptPeriod', { year })}
          </Bold>
          {[378, 515].map((y) => (
            <Line key={y} x1={76} y1={y} x2={324} y2={y} stroke={greys.outline} strokeDasharray="3 2" />
          ))}
          {rows.map((row, index) => (
            <Row key={row.label} {...row} y={403 + 28 * index} />
          ))}
          <Bold x={200} y={537} textAnchor="middle" fontSize={8} letterSpacing={1.2} fill={greys.faint}>
            {t('shoppedSmart')}
          </Bold>
        </G>
      </Svg>
    </View>
  );
}

function Title({ children }: { children: string }) {
  return (
    <>
      <Defs>
        <RadialGradient id="receipt-title" cx="50%" cy="50%" r="38%" rx="38%" ry="50%">
          <Stop offset={0} stopColor="#DDB5A0" />
          <Stop offset={1} stopColor={SAVINGS_ORANGE} />
        </RadialGradient>
      </Defs>
      <Bold x={131} y={56} fontSize={12} letterSpacing={2.4} fill="url(#receipt-title)">
        {children}
      </Bold>
    </>
  );
}

function Paper({ hasShadow }: { hasShadow: boolean }) {
  return (
    <>
      {hasShadow && (
        <Defs>
          <Filter id="receipt-shadow" x="-30%" y="-30%" width="160%" height="180%">
            <FeDropShadow dx={0} dy={22} stdDeviation={22} floodColor="#000000" floodOpacity={0.45} />
          </Filter>
        </Defs>
      )}
      <G transform="translate(56 326)" fill="#FFFFFF" filter={hasShadow ? 'url(#receipt-shadow)' : undefined}>
        <Path d={tornEdge(18)} />
        <Rect y={8} width={288} height={216} />
        <Path d={tornEdge(18)} transform="translate(0 223) rotate(180 144 4.5)" />
      </G>
    </>
  );
}

function Row({ label, value, y }: ReceiptRow & { y: number }) {
  return (
    <>
      <Text x={76} y={y} fontFamily={RECEIPT_FONTS.regular} fontSize={12} fill={greys.muted}>
        {label}
      </Text>
      <Bold x={324} y={y} textAnchor="end" fontSize={value.length > 20 ? 9 : 12} fill={greys.ink}>
        {value.length > 30 ? `${value.slice(0, 29)}…` : value}
      </Bold>
    </>
  );
}
