/*
 * Shows a vehicle list with two actions, one of which waits for selected rows and simulates a
 * request that partly fails.
 */
import { EmbeddedReport } from './EmbeddedReport';
import { ListPageActionHelper } from './ListPageActionHelper';
import type { ReportProps } from './ListPageButton';

/** The service closes all but one. */
const close = ({ reportContext }: ReportProps) =>
  ListPageActionHelper.handleRawEndRequest({
    reportContext,
    request: new Promise((resolve) => setTimeout(resolve, 600)).then(() => ({
      user_messages: [
        { severity: 'INFO', text: 'Four are closed.' },
        { severity: 'ERROR', text: 'Crane 12 is still in use.' },
      ],
    })),
  });

/**
 * Can be taken off the helper, since `buildButton` doesn't use `this`.
 */
const { buildButton } = ListPageActionHelper;
/**
 * Built once, outside the component, because each `buildButton` call returns a new component type.
 */
const BUTTONS = [
  buildButton({ label: 'Add' }),
  buildButton({ label: 'Close', isForSelection: true, onClick: close }),
];

export const ListWithActions = () => (
  <EmbeddedReport reportURI="/hr/vehicle/HR_VehicleLookup" buttons={BUTTONS} />
);
