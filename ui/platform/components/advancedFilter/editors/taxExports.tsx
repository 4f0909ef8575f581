/*
 * Assembles the tax export conditions from an operator choice and a value part that differs by
 * condition: text, currency, a choice, an expression or a disabled field. `createComparison` joins
 * the two parts, and they communicate only through the leaf. The operator stored there decides
 * whether the text and currency fields are enabled, and which options the finalized date offers.
 * Most value parts use the leaf's `value`; the start date of the master tax uses `expression`
 * instead, which is stored only after the service has evaluated it.
 */
import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { ExpressionsService } from '../../../services/expressions/ExpressionsService';
import { EXPRESSION_CONSTANTS } from '../../../services/expressions/expressionConstants';
import { IconButton } from '../../buttons/IconButton';
import { transformDateExpression } from '../../expressions/DateExpressionTransformer';
import { ExpressionLabel } from '../../expressions/ExpressionLabel';
import { ExpressionPopupContainer } from '../../expressions/ExpressionPopupContainer';
import { TextInput } from '../../formControls/inputs/TextInput';
import { CurrencyInput } from '../../formControls/numbers/CurrencyInput';
import { ViewPopupService } from '../../popups/ViewPopupService';
import type { TaxExportLeaf } from '../conditions/leafTypes';
import { isNoValueOperator } from '../conditions/taxExportRules';
import { NumberChoice, Place } from './controls';
import { createEditor } from './createEditor';
import { useLeaf } from './LeafContext';
import './texts';

/** Creates the fields for a filter's condition on a payroll, such as its total tax: operator and value. */
const createComparison = (name: string, Value: ComponentType) =>
  createEditor<TaxExportLeaf>(name, () => (
    <>
      <NumberChoice
        name="comparison_operator_value"
        list="comparison_operators"
        ariaLabel={localize('core.comparison')}
      />
      <Value />
    </>
  ));

/**
 * Gives the value parts the leaf under its narrower type, along with everything else from
 * `useLeaf`. `takesNoValue` is derived from the leaf on each render, so a changed operator takes
 * effect at once and there is no second copy to keep in step.
 */
function useTaxExportLeaf() {
  const { leaf, ...others } = useLeaf();
  const { comparison_operators, comparison_operator_value } = leaf as TaxExportLeaf;
  const takesNoValue = isNoValueOperator(comparison_operators, comparison_operator_value);
  return { leaf: leaf as TaxExportLeaf, takesNoValue, ...others };
}

/**
 * Switching the field off only hides the text: nothing here erases `leaf.value`, so a value that
 * is still in the leaf reappears with an operator that needs one. A stored 0 is shown as '0',
 * because `??` replaces only null and undefined.
 */
function TextValue({ isAlwaysOn }: { isAlwaysOn?: boolean }) {
  const { leaf, takesNoValue, isError, change } = useTaxExportLeaf();
  const isOff = takesNoValue && !isAlwaysOn;
  return (
    <Place>
      <TextInput
        name="value"
        ariaLabel={localize('core.value')}
        value={isOff ? '' : String(leaf.value ?? '')}
        disabled={isOff}
        error={isError}
        onChange={(value) => change({ value })}
      />
    </Place>
  );
}

/** A disabled field in place of the value, for conditions that consist of an operator only. */
const NoValue = () => (
  <Place>
    <TextInput ariaLabel={localize('core.value')} value="" disabled />
  </Place>
);

export const TaxExportDateCondition = createComparison('TaxExportDateCondition', TextValue);
export const TaxExportStringCondition = createComparison('TaxExportStringCondition', TextValue);
/**
 * `isAlwaysOn` keeps the text editable even with an operator that takes no value. The wrapping
 * component is created once, when the module loads; if it were created during a render, React
 * would see a new component type each time and remount the input, which would lose the focus.
 */
export const TaxExportPayrollMasterTaxFilesCondition = createComparison(
  'TaxExportPayrollMasterTaxFilesCondition',
  () => <TextValue isAlwaysOn />,
);
export const TaxExportPayrollMasterTaxEndDateCondition = createComparison(
  'TaxExportPayrollMasterTaxEndDateCondition',
  NoValue,
);
export const TaxExportPayrollTaxPaymentCondition = createComparison(
  'TaxExportPayrollTaxPaymentCondition',
  NoValue,
);

export const TaxExportPayrollTotalTaxCondition = createComparison(
  'TaxExportPayrollTotalTaxCondition',
  () => {
    const { leaf, takesNoValue, isError, change } = useTaxExportLeaf();
    // Tests for undefined and null rather than for a falsy value, since 0 is a real amount. Null
    // also has to be caught before the conversion, as `Number(null)` would show 0 in an empty
    // field.
    const isEmpty = takesNoValue || leaf.value === undefined || leaf.value === null;
    return (
      <Place>
        <CurrencyInput
          name="value"
          ariaLabel={localize('core.value')}
          value={isEmpty ? null : Number(leaf.value)}
          disabled={takesNoValue}
          isError={isError}
          onChange={(value) => change({ value })}
        />
      </Place>
    );
  },
);

export const TaxExportPayrollFinalizedOnDateCondition = createComparison(
  'TaxExportPayrollFinalizedOnDateCondition',
  () => {
    const { leaf } = useTaxExportLeaf();
    // The options of the value belong to the chosen operator. The comparison is strict, so an
    // operator stored as '1' wouldn't match a listed 1, and without a match `options` is
    // undefined.
    const operator = leaf.comparison_operators?.find(
      ({ value }) => value === leaf.comparison_operator_value,
    );
    return (
      <NumberChoice
        name="value"
        options={operator?.available_values}
        ariaLabel={localize('core.value')}
      />
    );
  },
);

/**
 * A function rather than a constant, so that `localize` runs at render time and not while the
 * module loads.
 */
const getAddLook = () => ({
  iconName: 'icon-plus',
  modifiers: 'm-small-icon',
  trackingId: 'a985bd95-ae66-417d-b891-f3f3b5c8e573',
  children: localize('core.add'),
});
/**
 * Has no visible text, unlike the look for adding, so the title and the aria label have to name
 * the button.
 */
const getEditLook = () => ({
  iconName: 'icon-edit',
  title: localize('core.editExpression'),
  ariaLabel: localize('core.edit'),
  trackingId: 'f1bd103a-2a33-4161-9497-b2898d4782a7',
});

/**
 * Used both for evaluating the expression and for the popup that edits it. The two must agree, or
 * the popup would offer expressions of another kind than the service is asked to evaluate.
 */
const BUILDER_TYPE = EXPRESSION_CONSTANTS.PAYROLL_MASTER_TAX_START_DATE_BUILDER_TYPE;

export const TaxExportPayrollMasterTaxStartDateCondition = createComparison(
  'TaxExportPayrollMasterTaxStartDateCondition',
  () => {
    const { leaf, change } = useTaxExportLeaf();
    const { expression } = leaf;
    // Runs when the user applies the popup. The service evaluates the text first; without a
    // result, the reply goes back to the popup and the leaf keeps its former expression. On
    // success the leaf stores the text, not the date, and only the popup receives the date. If the
    // request rejects, nothing is stored either.
    const apply = async (text: string) => {
      const reply = transformDateExpression(
        await ExpressionsService.getUpdatedDate(text, BUILDER_TYPE),
      );
      if (!reply.result) return reply;
      change({ expression: text });
      return { date: reply.result };
    };
    const edit = () =>
      ViewPopupService.showPopup({
        baseId: 'EXPRESSION_POPUP',
        componentElement: (
          <ExpressionPopupContainer
            columnMessage={localize('reports.expressionParameterDateFrom')}
            expressionType="ExpFrom"
            expParam={expression}
            isFunctionList
            builderType={BUILDER_TYPE}
            popupTitle={localize('reports.addExpression')}
            onApply={apply}
          />
        ),
      });
    return (
      <Place kind="m-field m-flex">
        {expression && (
          <div className="c-expression__value">
            <ExpressionLabel fieldLabel="" expressionValue={expression} nowrap />
          </div>
        )}
        {/* One button both adds and edits the expression, so that it gets the focus back after the popup. */}
        <IconButton {...(expression ? getEditLook() : getAddLook())} onClick={edit} />
      </Place>
    );
  },
);
