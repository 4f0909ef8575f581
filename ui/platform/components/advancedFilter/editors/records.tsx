/*
 * Builds the condition editors whose value is picked from records, or from a list of levels. Each
 * render function reads the leaf's fields from its props and hands the pick to `change` from
 * `useLeaf`, so the editors hold no state of their own. The lookups and the leaf don't agree on
 * shapes, which is why most handlers convert what they receive. Two editors also put a default
 * into a new leaf from an effect, through the `onChange` prop and marked `isAutomatic`, which
 * tells that write from a choice made by the user.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { ProfileSingleSelectLookup } from '../../lookupsReportBased/catalog/ProfileSingleSelectLookup';
import {
  AccountGroupsReportLookup,
  BenefitPlanReportLookup,
  CompaniesSingleSelectReportLookup,
  EmployeeSingleSelectReportLookup,
} from '../../lookupsReportBased/catalog/ReportBasedLookups';
import { CheckBox } from '../../selection/CheckBox';
import { SelectUnified } from '../../selection/SelectUnified';
import type * as leaf from '../conditions/leafTypes';
import { getHasPlanOptions, getLevelOptions } from '../conditions/words';
import { Place, Words } from './controls';
import { createEditor } from './createEditor';
import { useLeaf } from './LeafContext';
import './texts';
import '../texts';

/** Editors of filter conditions on one record, such as an employee, a company or a benefit plan. */

export const AccountCondition = createEditor<leaf.AccountLeaf>(
  'AccountCondition',
  ({ type_name, account }) => {
    // A null from the lookup is stored as undefined, so a cleared condition looks the same as one
    // that never had an account.
    const { change } = useLeaf();
    return (
      <Place>
        <EmployeeSingleSelectReportLookup
          ariaLabel={type_name}
          value={account}
          onChange={(person) => change({ account: person ?? undefined })}
        />
      </Place>
    );
  },
);

export const AccountGroupsCondition = createEditor<leaf.AccountGroupLeaf>(
  'AccountGroupsCondition',
  ({ type_name, group }) => {
    const { change } = useLeaf();
    return (
      <Place>
        <AccountGroupsReportLookup
          ariaLabel={type_name}
          value={group}
          onChange={(record) => change({ group: record ?? undefined })}
        />
      </Place>
    );
  },
);

/**
 * Stores the company twice: `item` gets its bare value, while `listOptions` keeps the whole
 * record, from which the lookup shows the choice again. When the lookup reports null, `item`
 * becomes undefined and `listOptions` becomes `[null]`, not an empty list, so readers of the list
 * must allow for an empty entry.
 */
export const CompaniesIsVisibleCondition = createEditor<leaf.CompanyLeaf>(
  'CompaniesIsVisibleCondition',
  ({ type_name, listOptions }) => {
    const { change } = useLeaf();
    return (
      <Place>
        <CompaniesSingleSelectReportLookup
          ariaLabel={type_name}
          value={listOptions?.[0]}
          onChange={(company: { value?: unknown } | null) =>
            change({ item: company?.value, listOptions: [company] })
          }
        />
      </Place>
    );
  },
);

/**
 * Converts between two shapes in both directions: the leaf keeps the key as `value`, the lookup
 * calls it `id`. Picking `{ id: 7, display_name: 'A' }` stores `{ value: 7, display_name: 'A' }`,
 * which is handed back to the lookup with the id 7. Both conversions must change together.
 */
export const ProfileCondition = createEditor<leaf.ProfileLeaf>(
  'ProfileCondition',
  ({ type = '', type_name, item }) => {
    const { isError, change } = useLeaf();
    return (
      <Place>
        <ProfileSingleSelectLookup
          type={type}
          ariaLabel={type_name}
          isError={isError}
          value={item && { id: item.value, display_name: item.display_name }}
          onChange={(profile: { id?: unknown; display_name?: string } | null) =>
            change({
              item: profile ? { value: profile.id, display_name: profile.display_name } : undefined,
            })
          }
        />
      </Place>
    );
  },
);

/**
 * The select reports its choice as text, but the leaf stores a boolean. The handler therefore
 * compares with 'true': the text 'false' gives false, whereas `Boolean('false')` would give true.
 */
export const BenefitPlanCondition = createEditor<leaf.BenefitPlanLeaf>(
  'BenefitPlanCondition',
  ({ exclude, benefit_plan, include_future, onChange }) => {
    const { isError, change } = useLeaf();
    // Only a new condition lacks both fields. Stored ones may lack `exclude`, but have a benefit plan.
    const isNew = exclude === undefined && benefit_plan === undefined;
    // Until `exclude` is stored, the select shows the option for false, as `Boolean(undefined)` is
    // false. The effect stores true for a new leaf, which makes `isNew` false, so the next run
    // returns early. The updater form spreads the leaf it is given and so keeps the other fields.
    useEffect(() => {
      if (!isNew) return;
      onChange((leaf) => ({ ...leaf, exclude: true }), { isAutomatic: true });
    }, [isNew, onChange]);
    return (
      <>
        <Words>{localize('core.benefitPlanAccount')}</Words>
        <Place>
          <SelectUnified
            name="exclude"
            ariaLabel={localize('core.hasOrHasNot')}
            value={Boolean(exclude)}
            options={getHasPlanOptions()}
            onChange={(text) => change({ exclude: text === 'true' })}
          />
        </Place>
        <Words>{localize('core.activeBenefitPlan')}</Words>
        <Place>
          <BenefitPlanReportLookup
            ariaLabel={localize('core.activeBenefitPlan')}
            isError={isError}
            value={benefit_plan}
            // Also stores the choice between "has" and "doesn't have". Without `exclude`, the condition would
            // count as new once its plan is cleared, and the choice would be reset.
            onChange={(plan) =>
              change({ benefit_plan: plan ?? undefined, exclude: Boolean(exclude) })
            }
          />
        </Place>
        <Place kind="m-checkbox">
          <CheckBox
            label={localize('core.includeFuture')}
            checked={include_future}
            onChange={(isIncluded) => change({ include_future: isIncluded })}
          />
        </Place>
      </>
    );
  },
);

export const CostCenterUserContextCondition = createEditor<leaf.LevelLeaf>(
  'CostCenterUserContextCondition',
  ({ type_name, cost_center, onChange }) => {
    const { isError, change } = useLeaf();
    // Only undefined counts as new. A stored `{ level: 0 }` or the default level of -1 is left
    // alone.
    const isNew = cost_center === undefined;
    // Gives a new leaf the level -1. Afterwards `cost_center` is defined and the effect stops
    // writing; if the field became undefined again, the default would be stored once more.
    useEffect(() => {
      if (!isNew) return;
      onChange((leaf) => ({ ...leaf, cost_center: { level: -1 } }), { isAutomatic: true });
    }, [isNew, onChange]);
    return (
      <>
        <Place>
          <SelectUnified
            name="cost_center"
            ariaLabel={type_name}
            error={isError}
            value={cost_center?.level}
            options={getLevelOptions()}
            labelFieldName="display_name"
            valueFieldName="value"
            onChange={(level) => change({ cost_center: { level } })}
          />
        </Place>
        <Words>{localize('core.level')}</Words>
      </>
    );
  },
);
