import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { InlineButton } from '../../../../../../components/buttons/InlineButton';
import { DiagramView } from '../../../../../../components/markdown/DiagramView';
import { onDemand } from '../../../../../../core/react/onDemand';
import { loadPart } from '../../../../../../runtime/loaders/loadPart';
import { CardSkeleton } from '../../charts/CardSkeleton';
import '../texts';

interface CodeBlockProps {
  /** What stands in the code block. It may still grow. */
  source: string;
}

/** Most answers have none. */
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

/** What is drawn in the place of a code block, by the block's language. */
export const CODE_BLOCK_BUILDERS: ReadonlyMap<string, ComponentType<CodeBlockProps>> = new Map<
  string,
  ComponentType<CodeBlockProps>
>([
  ['qnt-highcharts', Chart],
  ['mermaid', Diagram],
]);
