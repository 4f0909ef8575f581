/*
 * Shows a FormReport with two buttons above its list. Add has no click handler, while Close is
 * meant for selected rows and runs `close`, which waits 600 ms and then yields one INFO and one
 * ERROR message, as an action that succeeds only in part would.
 */
import { ListPageActionHelper } from '../../fluentForms/listPages/ListPageActionHelper';
import type { ReportProps } from '../../fluentForms/listPages/ListPageButton';
import { FormReport } from './FormReport';

/** Simulates a service that closes all selected items but one. */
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
 * The function is taken off the helper, so it is called without ListPageActionHelper as its
 * `this`.
 */
const { buildButton } = ListPageActionHelper;
const PLACE = { isStatic: true, isIcon: false };
const BUTTONS = [
  { id: 'add', component: buildButton({ label: 'Add' }), ...PLACE },
  {
    id: 'close',
    component: buildButton({ label: 'Close', isForSelection: true, onClick: close }),
    ...PLACE,
  },
];

export const ListWithActions = () => (
  <FormReport reportURI="/hr/vehicle/HR_VehicleLookup" buttons={BUTTONS} />
);
