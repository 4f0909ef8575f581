import { localize } from '@tovu/i18n';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import type { MarkdownRenderer } from '../../../../../components/markdown/convertMarkdown';
import { Markdown } from '../../../../../components/markdown/Markdown';
import { ErrorBoundary } from '../../../../../components/messages/ErrorBoundary';
import { randomString } from '../../../../../core/text/stringUtils';
import { CODE_BLOCK_BUILDERS } from './extensions/codeBlockBuilders';
import { IsWholeContext } from './IsWholeContext';
import './texts';

interface Block {
  id: string;
  language: string;
  source: string;
}

/** An agent's text with live charts and diagrams, which stay as they are while the text grows. */
export function AgentMarkdown({
  isWhole = false,
  children,
}: {
  /** Whether the agent's text has arrived completely. */
  isWhole?: boolean;
  children?: string;
}) {
  const [collector] = useState(createBlockCollector);
  const [blocks, setBlocks] = useState<readonly Block[]>([]);
  const [hosts] = useState(() => new Map<string, HTMLElement>());
  const root = useRef<HTMLDivElement>(null);
  const renderedText = useRef<string>(undefined);

  // Removes the old text's code blocks. `Markdown` adds the new text's blocks while it converts them.
  if (renderedText.current !== children) collector.blocks = [];
  // A layout effect runs once the text is in the page, but before the user sees it.
  useLayoutEffect(() => {
    renderedText.current = children;
    const found = collector.blocks;
    for (const id of hosts.keys()) if (!found.some((block) => block.id === id)) hosts.delete(id);
    for (const { id } of found) {
      // Each chart or diagram keeps its element, which moves into the new HTML when the text has grown.
      const host = hosts.get(id) ?? document.createElement('div');
      hosts.set(id, host);
      const place = root.current?.querySelector(`#${id}`);
      if (host.parentElement !== place) place?.replaceChildren(host);
    }
    // Keeps the state if there are no code blocks, which saves another rendering for most texts.
    setBlocks((rendered) => (found.length || rendered.length ? found : rendered));
  }, [collector, hosts, children]);

  return (
    <div ref={root}>
      <Markdown renderer={collector.renderer}>{children}</Markdown>
      <IsWholeContext value={isWhole}>
        {blocks.map(({ id, language, source }) => {
          const host = hosts.get(id);
          return host && createPortal(<LiveBlock language={language} source={source} />, host, id);
        })}
      </IsWholeContext>
    </div>
  );
}

/** Collects the code blocks that are rendered as components, and leaves elements for them in the text. */
function createBlockCollector() {
  const prefix = `qnt-block-${randomString()}-`;
  const collector: { blocks: Block[]; renderer: MarkdownRenderer } = {
    blocks: [],
    renderer: {
      code({ text, lang = '' }) {
        const [language = ''] = lang.trim().split(/\s+/);
        if (!CODE_BLOCK_BUILDERS.has(language)) return false;
        const id = `${prefix}${collector.blocks.length}`;
        collector.blocks.push({ id, language, source: text });
        return `<div id="${id}"></div>`;
      },
    },
  };
  return collector;
}

/** Renders a code block in an agent's text. If this fails, the rest of the text is still shown. */
const LiveBlock = memo(function LiveBlock({ language, source }: Omit<Block, 'id'>) {
  const Builder = CODE_BLOCK_BUILDERS.get(language);
  return (
    <ErrorBoundary renderError={() => <p>{localize('navixAI.blockFailed')}</p>}>
      {Builder && <Builder source={source} />}
    </ErrorBoundary>
  );
});
