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

/**
 * What an agent says, with live charts and diagrams among the words. While the text grows, those whose
 * source is the same stay as they are.
 */
export function AgentMarkdown({
  isWhole = false,
  children,
}: {
  /** No more of the text is to come. */
  isWhole?: boolean;
  children?: string;
}) {
  const [collector] = useState(createBlockCollector);
  const [blocks, setBlocks] = useState<readonly Block[]>([]);
  const [hosts] = useState(() => new Map<string, HTMLElement>());
  const root = useRef<HTMLDivElement>(null);
  const drawnText = useRef<string>(undefined);

  // `Markdown` converts each new text once, right after this.
  if (drawnText.current !== children) collector.blocks = [];
  // Once the text stands in the page, and before anybody sees it.
  useLayoutEffect(() => {
    drawnText.current = children;
    const found = collector.blocks;
    for (const id of hosts.keys()) if (!found.some((block) => block.id === id)) hosts.delete(id);
    for (const { id } of found) {
      // Blocks are drawn into elements of their own, which follow when their place is made anew.
      const host = hosts.get(id) ?? document.createElement('div');
      hosts.set(id, host);
      const place = root.current?.querySelector(`#${id}`);
      if (host.parentElement !== place) place?.replaceChildren(host);
    }
    // Most texts have none, and needn't be drawn again for that.
    setBlocks((drawn) => (found.length || drawn.length ? found : drawn));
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

/** Leaves marked places in the text for the blocks that are more than code, and remembers these. */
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

/** A block that can't be drawn leaves the rest of the text alone. */
const LiveBlock = memo(function LiveBlock({ language, source }: Omit<Block, 'id'>) {
  const Builder = CODE_BLOCK_BUILDERS.get(language);
  return (
    <ErrorBoundary renderError={() => <p>{localize('navixAI.blockFailed')}</p>}>
      {Builder && <Builder source={source} />}
    </ErrorBoundary>
  );
});
