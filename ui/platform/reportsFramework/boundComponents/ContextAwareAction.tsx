import {
  type ComponentType,
  cloneElement,
  createElement,
  isValidElement,
  type ReactElement,
} from 'react';
import type { ReportContext } from '../api/ReportContext';
import type { RowSelectionKey } from '../model/reportRecords';

interface ContextAwareActionProps {
  /** An element or a component of the page around the report. All other props are passed on to it. */
  action?: ReactElement<object> | ComponentType<object>;
  selectedRows?: readonly RowSelectionKey[];
  reportContext?: ReportContext;
}

/** An action of the page around a report that depends on whether rows of the report are selected. */
export function ContextAwareAction({
  action,
  selectedRows = [],
  ...props
}: ContextAwareActionProps) {
  if (!action) return null;
  const given = { hasSelectedRows: selectedRows.length > 0, ...props };
  return isValidElement(action) ? cloneElement(action, given) : createElement(action, given);
}
