/*
 * Edits the settings for delivering a report view with payrolls: the policy, format, copies,
 * priority, frequency and the lists that limit which payrolls count. Each field merges its change
 * into one record in state, which is compared with the opened one and passed to `onSave` as a
 * whole. The named lists are kept in a state of their own, since the user can create or edit them
 * from within the lookups. After such an edit, the lookup asks for the lists of its type again,
 * and the result goes both into the state and back to the lookup.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { NumInput } from '../../../components/formControls/numbers/NumInput';
import { FormGridItemCombo } from '../../../components/layout/FormGridItemCombo';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { createColumns } from '../../../components/lookups/entities/columns';
import { SingleSelectLookup } from '../../../components/lookups/SingleSelectLookup';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { Modal } from '../../../components/modals/Modal';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { Toggle2 } from '../../../components/selection/Toggle2';
import { explainFailure } from '../../../core/http/explainFailure';
import { buildMessage } from '../../../core/text/stringUtils';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { PayrollFrequency } from '../../widgets/PayrollFrequency';
import { NUMBER_OF_COPIES_OPTIONS } from '../export/exportConstants';
import {
  type Choice,
  type DeliverWithPayrollRecord,
  isPolicyActive,
  type NamedLists,
} from './DeliverWithPayrollService';
import { PayrollListLookup } from './PayrollListLookup';
import type { PayrollListType } from './payrollLists';
import { useRowSearch } from './useRowSearch';
import './texts';

/**
 * The largest priority that the field accepts; the smallest is 0.
 */
const MAX_PRIORITY = 9999;

/**
 * Defined outside the component, so that each render passes the same object to the lookup. The
 * rows are sorted by name, ascending.
 */
const DELIVERY_POLICY_TABLE_SETTINGS = {
  columns: createColumns(
    { name: 'core.name', description: 'core.description' },
    { isSortable: true },
  ),
  rowKey: 'id',
  highlightColumns: ['name', 'description'],
  sorting: [{ name: 'name', isDescending: false }],
};

interface DeliverWithPayrollPopupProps extends EditedPopupProps {
  /**
   * The settings as loaded. They stay as the baseline for detecting changes.
   */
  opened: DeliverWithPayrollRecord;
  /**
   * The named lists at the time of opening. Later versions are kept in the state.
   */
  openedLists: Record<PayrollListType, NamedLists>;
  /**
   * Loads the lists of one type again. It may reject, which `reloadLists` turns into a message.
   */
  onLoadLists: (type: PayrollListType) => Promise<NamedLists>;
  onSave: (record: DeliverWithPayrollRecord) => Promise<unknown>;
}

export function DeliverWithPayrollPopup({
  opened,
  openedLists,
  onLoadLists,
  onSave,
  ...props
}: DeliverWithPayrollPopupProps) {
  // Takes `opened` only as its first value, so a later change of the prop wouldn't reach the
  // fields.
  const [record, setRecord] = useState(opened);
  // Kept apart from the record, so that reloading the lists doesn't make the settings count as
  // changed.
  const [lists, setLists] = useState(openedLists);
  const popup = useEditedPopup(props, !deepEqual(record, opened));
  // Merges into the latest record instead of the rendered one, so two changes before the next
  // render both survive.
  const change = (changes: Partial<DeliverWithPayrollRecord>) =>
    setRecord((old) => ({ ...old, ...changes }));
  // Can be missing, null, or a policy that is no longer among the available ones. In the last case
  // a warning names it, and `toPayrollBody` later sends an empty reference in its place.
  const { delivery_policy: policy } = record;

  // Handles a failure here, so the caller gets `undefined` instead of an error, and the old lists
  // stay in use.
  const reloadLists = async (type: PayrollListType) => {
    try {
      const changed = await onLoadLists(type);
      // Replaces one type and keeps the other. Building on the previous state matters if both
      // types are reloaded at about the same time.
      setLists((old) => ({ ...old, [type]: changed }));
      // Returned as well as stored, because the lookup needs the new rows at once and its props
      // change only with the next render.
      return changed;
    } catch (error) {
      Modal.error({ content: explainFailure(error).join(' ') });
      return undefined;
    }
  };
  // Ties a lookup to its type, so that it shows the lists of that type and reloads just those.
  const getListProps = (type: PayrollListType) => ({
    type,
    lists: lists[type],
    onUpdateList: () => reloadLists(type),
  });

  // `useRowSearch` is a hook called within this markup, so the policy lookup must not be moved
  // into a condition. A missing number of copies is shown as 1, but the record gets a number only
  // when the user chooses one.
  return (
    <PopupWrapper width="small" onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.deliverWithPayroll')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        {policy?.id && !isPolicyActive(record) && (
          <InlineMessages isIncludeMargin>
            <InlineMessages.Warning>
              {buildMessage(localize('reports.deliveryPolicyWarning'), { name: policy.name })}
            </InlineMessages.Warning>
          </InlineMessages>
        )}
        <div inert={popup.isApplying}>
          <LayoutColumns layout={1} isForm noPadding>
            <Toggle2
              name="enabled"
              labelPos="right"
              label={localize('reports.enableDeliverWithPayroll')}
              checked={record.enabled}
              onChange={(enabled) => change({ enabled })}
            />
            <SingleSelectLookup
              {...useRowSearch(() => record.available_delivery_policies)}
              name="delivery_policy"
              useNewFormat
              label={localize('reports.deliveryPolicy')}
              popupTitle={localize('reports.deliveryPolicy')}
              tableSettings={DELIVERY_POLICY_TABLE_SETTINGS}
              listValueFieldName="id"
              listLabelFieldName="name"
              value={policy?.id}
              chosenOption={policy?.name ? policy : undefined}
              onChange={({ option }) => {
                // Without an option, both fields become `undefined`, which stands for no selected
                // policy.
                const { id, name } = (option ?? {}) as Choice;
                // Keeps just the id and the name of the chosen row. The name is for display; the
                // saved reference holds only the id.
                change({ delivery_policy: { id, name } });
              }}
            />
            <SelectUnified
              name="report_format"
              label={localize('reports.reportFormat')}
              labelFieldName="display_name"
              valueFieldName="type"
              options={record.available_report_formats}
              value={record.report_format}
              onChange={(report_format) => change({ report_format })}
            />
            <FormGridItemCombo modifiers="m-same-size">
              <SelectUnified
                name="copies_number"
                label={localize('reports.copies')}
                options={NUMBER_OF_COPIES_OPTIONS}
                value={record.copies_number ?? 1}
                onChange={(copies) => change({ copies_number: Number(copies) })}
              />
              <NumInput
                name="priority"
                label={localize('reports.priority')}
                fraction={0}
                min={0}
                max={MAX_PRIORITY}
                value={record.priority}
                onChange={(priority) => change({ priority })}
              />
            </FormGridItemCombo>
            <PayrollListLookup
              {...getListProps('PAY_PERIOD_PROFILES_LIST')}
              label={localize('reports.payPeriodProfilesToApplyTo')}
              placeholder={localize('reports.allPayPeriodProfiles')}
              value={record.eligible_pay_period_profiles_list}
              onChange={(list) => change({ eligible_pay_period_profiles_list: list })}
            />
            <PayrollListLookup
              {...getListProps('PAYROLL_TYPES_LIST')}
              label={localize('reports.payrollTypesToApplyTo')}
              placeholder={localize('reports.allPayrollTypes')}
              value={record.eligible_payroll_types_list}
              onChange={(list) => change({ eligible_payroll_types_list: list })}
            />
            <PayrollFrequency
              payrollFrequency={record.delivery_frequency ?? {}}
              onChange={(delivery_frequency) => change({ delivery_frequency })}
            />
          </LayoutColumns>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize('actions.save')}
          onApply={() => !popup.isApplying && popup.apply(() => onSave(record))}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
