/*
 * Lays out conditions as sentences, with fixed words between small inputs. The inputs are bound by
 * name: `name` is the leaf's field for the value and `list` the field that holds the options, so
 * the editors themselves take no props and handle no changes. The pay category is the exception,
 * as it reads and writes the leaf directly. The two conditions on elapsed time share the building
 * blocks at the end; these are constants declared below their users, which works because they are
 * read only when an editor renders.
 */
import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../core/text/messages';
import { PayCategoryListReportLookup } from '../../lookupsReportBased/catalog/ReportBasedLookups';
import type { ConditionOption } from '../conditions/optionLabels';
import { NamedChoice, NumberChoice, Place, WholeNumber, Words } from './controls';
import { createEditor } from './createEditor';
import { useLeaf } from './LeafContext';
import './texts';
import '../texts';

/** Editors of conditions that read like a sentence. Their options and defaults come from the service. */

export const BenefitAutoEnrollmentEligibilityLastUpdateCondition = createEditor(
  'BenefitAutoEnrollmentEligibilityLastUpdateCondition',
  () => (
    <>
      <NumberChoice
        name="operator_value"
        list="operator_list"
        ariaLabel={localize('core.comparison')}
      />
      <Words>{localize('core.than')}</Words>
      <WholeNumber
        name="last_update_number"
        maxlength={5}
        ariaLabel={localize('core.lastUpdateNumber')}
      />
      <NumberChoice
        name="last_update_number_type_value"
        list="last_update_number_type_list"
        ariaLabel={localize('core.unitOfTime')}
      />
    </>
  ),
);

/**
 * The two limits are separate fields of the leaf, so editing one leaves the other as it is. Unit
 * and start date are chosen independently too, the unit by number and the date by name.
 */
export const EmployeeDateBetweenCondition = createEditor('EmployeeDateBetweenCondition', () => (
  <>
    <NumberChoice
      name="period_type_value"
      list="period_type_list"
      ariaLabel={localize('core.unitOfTime')}
    />
    <Words>{localize('core.sinceDate')}</Words>
    <NamedChoice name="date_type" list="date_type_list" ariaLabel={localize('core.date')} />
    <Words>{localize('core.isBetween')}</Words>
    <WholeNumber name="period_from" maxlength={15} ariaLabel={localize('core.from')} />
    <Words>{localize('core.and')}</Words>
    <WholeNumber name="period_to" maxlength={15} ariaLabel={localize('core.to')} />
  </>
));

/**
 * Both sides of the comparison are numeric choices with a list of their own. The words between
 * them are fixed, so the leaf needs no operator here.
 */
export const EmployeesManagerCondition = createEditor('EmployeesManagerCondition', () => (
  <>
    <NumberChoice
      name="account_manager_value"
      list="account_manager_list"
      ariaLabel={localize('core.managerOfEmployee')}
    />
    <Words>{localize('core.sameAs')}</Words>
    <NumberChoice
      name="user_type_value"
      list="user_type_list"
      ariaLabel={localize('core.personToCompare')}
    />
  </>
));

/**
 * Of the choices in these sentences, only the document's type has `allowEmpty`, so the condition
 * can be about opting out without naming a type.
 */
export const SignedOptOutCondition = createEditor('SignedOptOutCondition', () => (
  <>
    <Words>{localize('core.benefitPlanAccount')}</Words>
    <NumberChoice
      name="has_type_value"
      list="has_type_list"
      ariaLabel={localize('core.hasOrHasNot')}
    />
    <Words>{localize('core.signed')}</Words>
    <NamedChoice
      name="opt_out_type"
      list="opt_out_type_list"
      allowEmpty
      ariaLabel={localize('core.optOutDocument')}
    />
    <Words>{localize('core.optOutDocument')}</Words>
  </>
));

/**
 * Has one fallback level: the main date, then the backup date. The backup row sits in a nested
 * group, so that the indentation shows which date is used first.
 */
export const ServiceHoursAsOfTodayCondition = createEditor('ServiceHoursAsOfTodayCondition', () => (
  <>
    <Words>{localize('core.numberOfHoursFrom')}</Words>
    <div className="c-tree__node-from">
      <MainDate />
      <div className="c-tree__node-group m-next-level">
        <BackupDate words={localize('core.useNumberOfHoursFrom')} />
      </div>
    </div>
    <Words>{localize('core.payCategoryList')}</Words>
    <PayCategory />
    <Comparison name="hours_as_of_today" />
  </>
));

/**
 * Has two fallback levels, each nested in the one before: the main date, the backup date, and then
 * the result to use when neither date is available. The nesting of the groups expresses that
 * order, so a row moved to another level would read as a fallback for something else.
 */
export const YearsAsOfTodayCondition = createEditor('YearsAsOfTodayCondition', () => (
  <>
    <Words>{localize('core.numberOfYearsFrom')}</Words>
    <div className="c-tree__node-from">
      <MainDate />
      <div className="c-tree__node-group m-next-level">
        <BackupDate words={localize('core.useNumberOfYearsFrom')} />
        <div className="c-tree__node-group m-next-level">
          <div className="c-expr-builder__row">
            <Words kind="m-if-not">{localize('core.ifNotAvailable')}</Words>
            <Words>{localize('core.displayResult')}</Words>
            <NumberChoice
              name="on_missing_date_value"
              list="on_missing_date_list"
              ariaLabel={localize('core.resultWithoutDate')}
            />
          </div>
        </div>
      </div>
    </div>
    <Comparison name="years_as_of_today" />
  </>
));

/**
 * Shared by the conditions on hours and years, so both keep their main date in `date_type`.
 */
const MainDate = () => (
  <div className="c-expr-builder__row">
    <NamedChoice name="date_type" list="date_type_list" ariaLabel={localize('core.date')} />
  </div>
);

/**
 * Offers the same `date_type_list` as the main date but stores the choice in `backup_date_type`.
 * The caller supplies the words, because they differ between hours and years.
 */
const BackupDate = ({ words }: { words: string }) => (
  <div className="c-expr-builder__row m-level-up">
    <Words kind="m-if-not">{localize('core.ifNotAvailable')}</Words>
    <Words>{words}</Words>
    <NamedChoice
      name="backup_date_type"
      list="date_type_list"
      ariaLabel={localize('core.backupDate')}
    />
  </div>
);

/**
 * Connects a report lookup to the leaf by hand, as the lookup takes a record and a callback where
 * the other inputs take field names.
 */
function PayCategory() {
  const { leaf, change } = useLeaf();
  // The category's `value` is turned into a number before it is stored, while its other fields are
  // kept: `{ value: '12' }` becomes `{ value: 12 }`. A null passes through `&&` unchanged, so
  // clearing the lookup stores null, and reading has to accept null as well as undefined.
  return (
    <Place>
      <PayCategoryListReportLookup
        ariaLabel={localize('core.payCategoryList')}
        value={leaf.pay_category as ConditionOption | null | undefined}
        filter={PAY_CATEGORIES}
        onChange={(category: ConditionOption | null) =>
          change({ pay_category: category && { ...category, value: Number(category.value) } })
        }
      />
    </Place>
  );
}
/**
 * Kept outside the component so that the lookup gets the same object on every render. A literal in
 * the JSX would be a new object each time and could be taken for a changed filter.
 */
const PAY_CATEGORIES = { objectType: 'COMPANY_PAY_CATEGORY' };

/** A text, an operator and a number, such as "is more than 5". */
const Comparison = ({ name }: { name: string }) => (
  <div className="c-expr-builder__together">
    <Words>{buildMessage(localize('core.labelIsValue'), '', '').trim()}</Words>
    <NumberChoice
      name="operator_value"
      list="operator_list"
      kind="m-operator"
      ariaLabel={localize('core.comparison')}
    />
    <WholeNumber
      name={name}
      kind="m-value"
      isZeroWhenEmpty
      ariaLabel={localize('core.numberToCompare')}
    />
  </div>
);
