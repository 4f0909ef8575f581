import type { ReactNode, Ref } from 'react';
import { Markdown } from '../../../../../../components/markdown/Markdown';
import type { AgentTable } from './agentTable';
import './AgentTableFrame.css';

interface AgentTableFrameProps {
  table: AgentTable;
  /** Shown between the table's name and its rows. */
  controls?: ReactNode;
  children: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** A table with its name, its description and its footer. */
export const AgentTableFrame = ({ table, controls, children, ref }: AgentTableFrameProps) => (
  <div ref={ref} className="c-ai-agents-chat__table">
    {table.description && <Markdown>{table.description}</Markdown>}
    {table.table_name && <Markdown>{`**${table.table_name}**`}</Markdown>}
    <div className="c-ai-agents-chat__table-controls">{controls}</div>
    {children}
    {table.footer && (
      <div className="c-ai-agents-chat__table-footer">
        <Markdown>{table.footer}</Markdown>
      </div>
    )}
  </div>
);
