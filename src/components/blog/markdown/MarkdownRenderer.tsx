import { Fragment, memo, type ReactNode } from 'react';
import { Pressable, type Role, Text, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { linkKeyProps } from '@/components/design-system/linkKeyProps';

import { MarkdownImage } from './MarkdownImage';
import { boxStyles, textStyles } from './markdownStyles';
import { type MarkdownNode, plainTextOf, readMarkdown, splitAtPictures } from './markdownTree';

type OnLinkPress = (address: string) => void;

/** What a block takes over from those around it. */
interface Setting {
  onLinkPress?: OnLinkPress;
  /** The style of its paragraphs. */
  text: string;
}

const TABLE_ROLES: Record<string, Role> = { table: 'table', thead: 'rowgroup', tbody: 'rowgroup', tr: 'row' };

function drawWords(nodes: MarkdownNode[], onLinkPress?: OnLinkPress): ReactNode[] {
  return nodes.map((node, index) => {
    if (node.type === 'text') return node.text;
    if (node.type === 'softbreak' || node.type === 'hardbreak') return '\n';
    const follow = () => onLinkPress?.(node.value);
    return (
      <Text
        key={index}
        style={textStyles[node.type]}
        {...(node.type === 'link' && { accessibilityRole: 'link', onPress: follow, ...linkKeyProps(follow) })}
      >
        {node.text || drawWords(node.children, onLinkPress)}
      </Text>
    );
  });
}

function drawText(node: MarkdownNode, { onLinkPress, text }: Setting): ReactNode[] {
  const heading =
    node.type === 'heading' && ({ accessibilityRole: 'header', 'aria-level': Number(node.tag[1]) } as const);
  return splitAtPictures(node.children).map((run, index) => {
    if ('words' in run) {
      return (
        <AppText key={index} style={textStyles[text]} {...heading}>
          {drawWords(run.words, onLinkPress)}
        </AppText>
      );
    }
    const { picture, link } = run;
    const image = <MarkdownImage key={index} uri={picture.value} alt={plainTextOf(picture)} />;
    if (!link) return image;
    const follow = () => onLinkPress?.(link);
    return (
      <Pressable key={index} accessibilityRole="link" onPress={follow} {...(linkKeyProps(follow) as object)}>
        {image}
      </Pressable>
    );
  });
}

function drawList({ type, value, children }: MarkdownNode, setting: Setting): ReactNode {
  return (
    <View role="list" style={boxStyles.list}>
      {children.map((item, index) => (
        <View key={index} role="listitem" style={boxStyles.item}>
          {type === 'bullet_list' ? (
            <View style={boxStyles.bullet} />
          ) : (
            <AppText style={textStyles.number}>{`${Number(value || 1) + index}.`}</AppText>
          )}
          <View style={boxStyles.itemContent}>
            {drawBlocks(item.children, { ...setting, text: 'listed' })}
          </View>
        </View>
      ))}
    </View>
  );
}

function drawBlock(node: MarkdownNode, setting: Setting): ReactNode {
  switch (node.type) {
    case 'paragraph':
      return drawText(node, setting);
    case 'heading':
      return drawText(node, { ...setting, text: node.tag });
    case 'bullet_list':
    case 'ordered_list':
      return drawList(node, setting);
    case 'blockquote':
      return (
        <View style={boxStyles.blockquote}>{drawBlocks(node.children, { ...setting, text: 'quoted' })}</View>
      );
    case 'fence':
    case 'code_block':
      return (
        <View style={boxStyles.code}>
          <AppText style={textStyles.code}>{node.text.trimEnd()}</AppText>
        </View>
      );
    case 'th':
    case 'td':
      return (
        <View role={node.type === 'th' ? 'columnheader' : 'cell'} style={boxStyles.cell}>
          {drawText(node, { ...setting, text: node.type })}
        </View>
      );
    default:
      return (
        <View role={TABLE_ROLES[node.type]} style={boxStyles[node.type]}>
          {drawBlocks(node.children, setting)}
        </View>
      );
  }
}

function drawBlocks(nodes: MarkdownNode[], setting: Setting): ReactNode[] {
  return nodes.map((node, index) => <Fragment key={index}>{drawBlock(node, setting)}</Fragment>);
}

/** Draws Markdown with the app's own texts and pictures. It opens nothing itself. */
export const MarkdownRenderer = memo(function MarkdownRenderer({
  content,
  onLinkPress,
}: {
  content: string;
  onLinkPress?: OnLinkPress;
}) {
  return <View>{drawBlocks(readMarkdown(content), { onLinkPress, text: 'paragraph' })}</View>;
});
