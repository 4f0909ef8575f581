import type { ComponentType } from 'react';
import { DiagramView } from '../../../../../../components/markdown/DiagramView';
import { ChartFromSource } from '../../charts/ChartFromSource';

interface CodeBlockProps {
  /** What stands in the code block. It may still grow. */
  source: string;
}

const Diagram = ({ source }: CodeBlockProps) => <DiagramView text={source} />;

/** What is drawn in the place of a code block, by the block's language. */
export const CODE_BLOCK_BUILDERS: ReadonlyMap<string, ComponentType<CodeBlockProps>> = new Map([
  ['qnt-highcharts', ChartFromSource],
  ['mermaid', Diagram],
]);
