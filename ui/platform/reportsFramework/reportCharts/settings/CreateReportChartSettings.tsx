/*
 * Puts the chart form into a side panel and decides when it can be saved. `useChartForm` owns the
 * form and the popup's state; this component adds the validity that the controls report and a
 * warning about unsuitable columns. Submitting the form and pressing the button both run `save`,
 * so they follow the same conditions.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { FormControl } from '../../../components/formControls/control/FormControl';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../../components/popups/SidePanel';
import type { ChartFields } from '../model/chartRecords';
import { SystemDefinedChartTooltip } from '../SystemDefinedChartTooltip';
import { CreateReportChartSettingForm } from './CreateReportChartSettingForm';
import type { ChartForm } from './chartForm';
import { listFieldsFor } from './chartTypeOptions';
import { getFormTitle } from './formModes';
import { type ChartFormOwnerProps, useChartForm } from './useChartForm';
import './texts';

/** The side panel with the form for a chart. */
export function CreateReportChartSettings(props: ChartFormOwnerProps) {
  const { chartFields } = props;
  const owner = useChartForm(props);
  const { mode, form, popup } = owner;
  // Counts as valid until `FormControl` reports otherwise.
  const [isValid, setIsValid] = useState(true);
  const warning = findWarning(form, chartFields);
  const canSave = isValid && !warning && !owner.isAnySelectorEmpty;
  // Submitting the form doesn't go through the button, so its disabled state isn't enough: the
  // conditions are checked here again, and no second save starts while one is being applied.
  const save = () => {
    if (canSave && !popup.isApplying) owner.save();
  };
  const title = getFormTitle(mode);
  return (
    <SidePanel isDynamicFooterSupported={false} ariaTitle={title}>
      <SidePanel.Header
        title={
          mode === 'CLONE' ? (
            <span className="c-chart-form__title">
              {title}
              <SystemDefinedChartTooltip />
            </span>
          ) : (
            title
          )
        }
        onClose={popup.askToClose}
      />
      <SidePanel.Body>
        <EditedPopupReasons popup={popup} />
        {warning && (
          <InlineMessages isIncludeMargin>
            <InlineMessages.Warning>{localize(warning)}</InlineMessages.Warning>
          </InlineMessages>
        )}
        <div inert={popup.isApplying}>
          <FormControl displayErrors onChange={setIsValid} onSubmit={save}>
            <CreateReportChartSettingForm owner={owner} chartFields={chartFields} />
          </FormControl>
        </div>
      </SidePanel.Body>
      <SidePanel.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize(mode === 'CLONE' ? 'actions.saveACopy' : 'actions.save')}
          isApplyDisabled={!canSave}
          onApply={save}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

/** The text key of the warning if no chart of this type can be created. */
function findWarning({ type, categories }: ChartForm, fields: ChartFields) {
  if (!type) return 'reports.missingChartableColumnsMessage';
  // Counts the columns that suit the type, whether or not they are in use. One suitable column for
  // a type with a minimum of 2 gives 1 >= 2, which is false, and so the warning.
  const hasCategories = listFieldsFor(type, fields.categoryOptions).length >= type.minCategories;
  // A type that hides its metrics needs no column for them.
  const hasMetrics =
    type.config.hideMetrics || listFieldsFor(type, fields.metricOptions).length > 0;
  if (!hasCategories || !hasMetrics) return 'reports.missingChartableColumnsMessage';
  // An `undefined` category is a place that couldn't be filled. The count above can pass and still
  // leave one, as it ignores which columns are already taken.
  return categories.includes(undefined) ? 'reports.impossibilityOfCreatingHeatMap' : undefined;
}
