import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { InlineButton } from '../../../../../../components/buttons/InlineButton';
import { DiagramView } from '../../../../../../components/markdown/DiagramView';
import { onDemand } from '../../../../../../core/react/onDemand';
import { loadPart } from '../../../../../../runtime/loaders/loadPart';
import { CardSkeleton } from '../../charts/CardSkeleton';
import '../texts';

interface CodeBlockProps {
  /** The content of the code block, which may still grow. */
  source: string;
}

/** Loaded on demand, since most replies have no charts. */
const Chart = onDemand<CodeBlockProps>(
  async () => (await loadPart(import('../../charts/ChartFromSource'))).ChartFromSource,
  () => <CardSkeleton />,
  ({ onRetry }) => (
    <p>
      {localize('navixAI.blockFailed')}{' '}
      <InlineButton onClick={onRetry}>{localize('core.retry')}</InlineButton>
    </p>
  ),
);

const Diagram = ({ source }: CodeBlockProps) => <DiagramView text={source} />;

/** The components that replace code blocks in an agent's text, by the block's language. */
export const CODE_BLOCK_BUILDERS: ReadonlyMap<string, ComponentType<CodeBlockProps>> = new Map<
  string,
  ComponentType<CodeBlockProps>
>([
  ['qnt-highcharts', Chart],
  ['mermaid', Diagram],
]);
