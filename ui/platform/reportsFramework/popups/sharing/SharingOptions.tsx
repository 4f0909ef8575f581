/*
 * Draws the controls that decide who can use a view, and reports each change as a complete new
 * `Sharing`. It holds no state: what is checked follows from `getSharingState`, so a click shows
 * only once the parent passes the changed value back. A change of type goes through `setType`,
 * which also changes the owner, while a change of the chosen people goes through `change` and
 * keeps the owner.
 */
import { localize } from '@tovu/i18n';
import { EmployeeLookupInput } from '../../../components/employeesSelector/EmployeeLookupInput';
import { EMPLOYEE_SELECTION_TYPES } from '../../../components/employeesSelector/employeeSelectionTypes';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { RadioButton } from '../../../components/selection/RadioButton';
import { classNames } from '../../../core/dom/domUtils';
import { capitalize } from '../../../core/text/stringUtils';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type { EmployeeSelection } from '../../../services/selectorLists/selectorTypes';
import type { SharedWith } from '../../model/views/viewWrites';
import {
  canChangeSharing,
  getCurrentUserOwner,
  getSharingState,
  SHARING_STATES,
  type Sharing,
} from './sharing';
import './SharingOptions.css';
import './texts';

/**
 * Takes the current sharing as the separate props `access` and `owner`, so a parent can spread its
 * `Sharing` into the component.
 */
export interface SharingOptionsProps extends Sharing {
  /**
   * Gets the whole new sharing, not just the part that changed, so a parent can store it as it is.
   */
  onChange: (sharing: Sharing) => void;
  /** Hides the "Share" checkbox, so that the user can't make the view private. */
  isShareTogglerHidden?: boolean;
}

const { PERSONAL, PUBLIC, COMPANY, COMPANY_DEFAULT } = SettingsAccessType;

/** Asks whether a view is for its owner alone, for some people, or for the whole company. */
export function SharingOptions({
  access,
  owner,
  onChange,
  isShareTogglerHidden = false,
}: SharingOptionsProps) {
  // A user who may not change the sharing gets no controls. For example, a `PUBLIC` view of a
  // colleague shows nothing, even with `edit_company_settings`, because that right counts only for
  // views shared with the company.
  if (!canChangeSharing({ access, owner })) return null;
  // Past the check above, a `PUBLIC` view belongs to the current user, so `SHARED_TO_CURRENT_USER`
  // can't come up here.
  const state = getSharingState({ access, owner });
  const isForOthers = state === SHARING_STATES.SHARED_BY_CURRENT_USER;
  const isDefault = state === SHARING_STATES.COMPANY_GLOBAL_DEFAULT;
  // The company's default is shared with the whole company too, so `COMPANY_DEFAULT` checks both
  // the radio button and the "Default" checkbox under it.
  const isForAll = isDefault || state === SHARING_STATES.COMPANY_GLOBAL;
  const defaultLabel = capitalize(localize('reports.default'));
  // Lays the changes over the current access, so the other rights and the chosen people survive a
  // change of type. For example, `{ type: 'PUBLIC', edit_company_settings: true }` changed by `{
  // type: 'COMPANY' }` becomes `{ type: 'COMPANY', edit_company_settings: true }`. Without
  // `newOwner` the owner stays.
  const change = (changes: SharedWith, newOwner = owner) =>
    onChange({ access: { ...access, ...changes }, owner: newOwner });
  // A user who changes with whom a view is shared becomes its owner.
  const setType = (type: SettingsAccessType) => change({ type }, getCurrentUserOwner());

  // The radio buttons appear once the view isn't private. The lookup for people also needs
  // `show_employee_filter`, and the company part needs `edit_company_settings`. Unchecking
  // "Default" goes back to `COMPANY`, not to `PUBLIC`, so the view stays shared with the whole
  // company.
  return (
    <div className="c-sharing-options">
      {!isShareTogglerHidden && (
        <CheckBox
          name="share"
          label={localize('reports.share')}
          checked={state !== SHARING_STATES.PRIVATE}
          onChange={(isShared) => setType(isShared ? PUBLIC : PERSONAL)}
        />
      )}
      {state !== SHARING_STATES.PRIVATE && (
        <div
          className={classNames(
            'c-sharing-options__attributes',
            !isShareTogglerHidden && 'm-with-share-toggler',
          )}
        >
          <RadioButton
            name="shareWithOthers"
            value="shareWithOthers"
            label={localize('reports.shareWithOthers')}
            checked={isForOthers}
            onChange={(isChosen) => setType(isChosen ? PUBLIC : COMPANY)}
          />
          {isForOthers && access.show_employee_filter && (
            <div className="c-sharing-options__share-with-others-lookup">
              <EmployeeLookupInput
                label={localize('reports.shareWithOthers')}
                selectionType={EMPLOYEE_SELECTION_TYPES.REPORT_SETTINGS}
                selection={access.employee_selector}
                isExpandFilterBeforeApply
                onChange={(employee_selector: EmployeeSelection | null) =>
                  change({ employee_selector })
                }
              />
            </div>
          )}
          <div className="c-sharing-options__option-label">
            {localize('reports.shareWithOthersLabel')}
          </div>
          {access.edit_company_settings && (
            <>
              <div className="c-sharing-options__options-separator" />
              <RadioButton
                name="shareWithCompany"
                value="shareWithCompany"
                label={localize('reports.shareWithAll')}
                checked={isForAll}
                onChange={(isChosen) => setType(isChosen ? COMPANY : PUBLIC)}
              />
              {isForAll && (
                <div className="c-sharing-options__share-with-all-checkbox">
                  <ContextInfoWithTooltip
                    text={localize('reports.makeSystemDefaultTooltip')}
                    textTitle={defaultLabel}
                  >
                    <CheckBox
                      name="isCompanyDefault"
                      label={defaultLabel}
                      checked={isDefault}
                      onChange={(isChosen) => setType(isChosen ? COMPANY_DEFAULT : COMPANY)}
                    />
                  </ContextInfoWithTooltip>
                </div>
              )}
              <div className="c-sharing-options__option-label">
                {localize('reports.shareWithAllLabel')}
              </div>
            </>
          )}
        </div>
      )}
    </div>
  );
}
