import { Client } from '@notionhq/client';
import { registerRootComponent } from 'expo';
import MarkdownIt from 'markdown-it';
import { NotionToMarkdown } from 'notion-to-md';
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';

async function loadParagraphs() {
  const post = await (await fetch('/rest/blog/the-complete-guide?include_content=true')).json();
  const replay = async (address) => {
    const cursor = new URL(address).searchParams.get('start_cursor');
    const key = `blocks/${post.id.replace(/-/g, '')}/children${cursor ? `?cursor=${cursor}` : ''}`;
    return Response.json(post.blocks.responses[key]);
  };
  const converter = new NotionToMarkdown({ notionClient: new Client({ fetch: replay }) });
  const markdown = converter.toMarkdownString(await converter.pageToMarkdown(post.id)).parent;
  return new MarkdownIt().parse(markdown, {}).filter(({ type }) => type === 'inline');
}

/** The longest article's text and nothing else, drawn in one piece at a press. */
function BareArticle() {
  const [paragraphs, setParagraphs] = useState([]);
  return (
    <ScrollView contentContainerStyle={{ padding: 20 }}>
      <Text onPress={() => loadParagraphs().then(setParagraphs)}>The Complete Guide to Saving</Text>
      {paragraphs.map(({ content }, index) => (
        <Text key={index} style={{ fontSize: 16, lineHeight: 27, marginBottom: 12 }}>
          {content}
        </Text>
      ))}
    </ScrollView>
  );
}

registerRootComponent(BareArticle);
