/*
 * Draws a report inside a form, using the component that the node's `uiTypeProps` carry. Settings
 * reach that component through a fixed list of names, and the actions it triggers travel back to
 * `onAction` together with the node's name.
 */
import type { ComponentType } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportWidgetNode } from '../../forms/pageModel';
import type { NodeHandlers } from './viewContract';

/**
 * Only these settings are handed to the report. Each is passed even when it is absent, as
 * undefined, and a setting under another name is dropped.
 */
const TAKEN = [
  'reportURI',
  'reportSubId',
  'reportParameters',
  'reportDescription',
  'isReportDescriptionFixed',
  'isAllowSelectAllPages',
  'buttons',
  'screenId',
  'screenIdParams',
  'externalDataCellConverters',
] as const;

interface FluentFormReportProps extends Pick<NodeHandlers, 'onAction'> {
  reportWidgetModel: ReportWidgetNode;
}

/** A report within a form. The form's data contains the component that renders the report. */
export function FluentFormReport({
  reportWidgetModel: { name, _display },
  onAction,
}: FluentFormReportProps) {
  const { embeddedReport, externalContext, ...settings } = (_display?.uiTypeProps ?? {}) as {
    embeddedReport?: ComponentType<Record<string, unknown>>;
    externalContext?: object;
    [setting: string]: unknown;
  };
  const triggerAction = useEvent((payload: unknown) => onAction?.(name, payload));
  // JSX treats only a capitalised name as a component variable.
  const Report = embeddedReport;
  return (
    <div className="c-fluent-form-component-content">
      {Report && (
        <Report
          {...Object.fromEntries(TAKEN.map((key) => [key, settings[key]]))}
          externalContext={{ ...externalContext, triggerAction }}
        />
      )}
    </div>
  );
}
