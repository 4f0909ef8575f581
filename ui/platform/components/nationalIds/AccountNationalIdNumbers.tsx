/*
 * Shows and edits an account's identity numbers, with one row for the primary number, one for each
 * visible secondary number and a menu that adds further kinds. The value is held as an edited
 * copy; each change updates this copy and hands the complete record to a callback, including
 * numbers that the user can't see. The access settings in `configSet` decide which kinds are
 * shown, offered and addable, and its order is that of the rows. Validation is attached to the
 * component as functions that work without rendering.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { useEditedRecord } from '../../core/react/hooks/useEditedRecord';
import { Button } from '../buttons/Button';
import { useIsCompact } from '../density/useDensity';
import type { Candidate } from '../formControls/control/checks';
import type { FieldErrorsMap } from '../formControls/control/fieldErrors';
import { describePartErrors } from '../formControls/control/formErrorUtils';
import { ActionsPopover } from '../popovers/menus/ActionsPopover';
import {
  checkNationalIdNumber,
  checkNationalIdNumbers,
  type NationalIdNumbersCheckProps,
} from './checkNationalIdNumbers';
import { NATIONAL_ID_CONSTANTS } from './nationalIdConstants';
import {
  getNationalIdsByType,
  type NationalIdNumber,
  type NationalIdNumbers,
} from './nationalIdNumbersUtils';
import { type NumberRowProps, PrimaryNationalIdNumberRow } from './PrimaryNationalIdNumberRow';
import { SecondaryNationalIdNumberRow } from './SecondaryNationalIdNumberRow';
import '../buttons/texts';

/**
 * These props differ from row to row and are worked out here, so the owner can't set them for all
 * rows at once.
 */
type OfRow = 'value' | 'showError' | 'errors' | 'isErrorIconShown';

export interface AccountNationalIdNumbersProps
  extends Omit<NumberRowProps, OfRow>,
    NationalIdNumbersCheckProps {
  /**
   * Null and undefined both count as a record without numbers.
   */
  value?: NationalIdNumbers | null;
  /** The errors, by kind of identity number. */
  errors?: FieldErrorsMap | null;
  /**
   * Hiding the row doesn't remove the primary number from the record that callbacks receive.
   */
  isPrimaryRowVisible?: boolean;
  isPrimaryTypeReadonly?: boolean;
  /** Kinds of identity number, such as "SSN", that the user can edit only as an employee's primary one. */
  readonlySecondaryTypes?: readonly string[];
  /** Called with all identity numbers after a change, unless one of the other callbacks handles it. */
  onChange?: (value: NationalIdNumbers) => void;
  /** Called instead of `onChange` when the user selects another kind for the primary identity number. */
  onPrimaryTypeChanged?: (value: NationalIdNumbers) => void;
  onDeleteSecondaryNumber?: (value: NationalIdNumbers) => void;
}

const { NO_ID_NEEDED } = NATIONAL_ID_CONSTANTS;
/**
 * A constant, so that a missing value is the same object in each render.
 */
const NO_NUMBERS: NationalIdNumbers = {};

/**
 * Both special callbacks fall back to `onChange`. If there is no callback for a change, the
 * optional call doesn't evaluate its argument, so `change` isn't run either and the record stays
 * as it is.
 */
function NumbersView({
  value,
  configSet = [],
  errors,
  isRequired = false,
  isPrimaryRowVisible = true,
  isPrimaryTypeReadonly = false,
  readonlySecondaryTypes = [],
  isSkipValidation: _isSkipValidation,
  onChange,
  onPrimaryTypeChanged = onChange,
  onDeleteSecondaryNumber = onChange,
  ...ofNumber
}: AccountNationalIdNumbersProps) {
  // `change` takes a function from the old record to the new one and returns the new one for the
  // callbacks. Edits stay until the owner passes a value with different content.
  const { record, change } = useEditedRecord(value ?? NO_NUMBERS);
  // The kind last chosen in the menu. Its row is marked as new.
  const [added, setAdded] = useState('');
  const menuButton = useRef<HTMLButtonElement>(null);
  // A ref, because setting it needs no render of its own; the effect reads it after the render
  // that the deletion causes.
  const isDeleted = useRef(false);
  // Without a dependency list this runs after each render, and the flag limits it to deletions.
  // Removing a focused element leaves the focus on the body, so focus that has moved elsewhere
  // isn't taken away.
  useEffect(() => {
    // Focuses the menu button after a row was deleted together with its focused delete button.
    if (isDeleted.current && document.activeElement === document.body) menuButton.current?.focus();
    isDeleted.current = false;
  });
  const spacing = useIsCompact() ? 'clear-margin-f' : 'clear-margin-f mb-3';
  // This has to come after all hooks, since React needs the same hooks in each render, even if the
  // kinds arrive later.
  if (configSet.length === 0) return null;

  const { primary_number: primary } = record;
  const hasNoNumbers = primary?.type === NO_ID_NEEDED;
  // Leaves out the primary number, so that a lookup by kind tells whether a secondary number has
  // taken it.
  const secondary = getNationalIdsByType({ secondary_numbers: record.secondary_numbers });
  // Undefined for an unknown or missing kind, which therefore counts as not editable.
  const canEdit = (type?: string) => configSet.find(({ id }) => id === type)?._access?.edit;
  // Whether the kind of the primary identity number is fixed, since the user can't select this kind.
  const isTypeFixed = Boolean(primary && !canEdit(primary.type) && !hasNoNumbers);
  // The kinds for the primary number. The present kind stays in the list even if it can't be
  // edited, as the selection has to show it. With "SSN" as primary, "SIN" as secondary and "BSN"
  // unused, all editable, this gives "SSN" and "BSN".
  const offered = configSet.filter(
    ({ id, _access }) =>
      !secondary[id] && (isPrimaryTypeReadonly || _access?.edit || id === primary?.type),
  );
  // The same example leaves only "BSN" here, because each kind can occur once.
  const addable = configSet.filter(
    ({ id, _access }) =>
      _access?.edit && id !== NO_ID_NEEDED && id !== primary?.type && !secondary[id],
  );
  // Changes only the secondary numbers, treating a missing list as empty, and returns the whole
  // record.
  const changeSecondary = (update: (numbers: NationalIdNumber[]) => NationalIdNumber[]) =>
    change((old) => ({ ...old, secondary_numbers: update(old.secondary_numbers ?? []) }));

  // Another primary kind starts with an empty number, and `NO_ID_NEEDED` also empties the
  // secondary list. A number typed before a kind is chosen gets the kind ''.
  return (
    <>
      <div className={spacing}>
        {isPrimaryRowVisible && (
          <PrimaryNationalIdNumberRow
            {...ofNumber}
            {...toRowErrors(errors?.[primary?.type ?? ''])}
            type={primary?.type}
            value={primary?.value}
            configSet={offered}
            isTypeReadonly={isPrimaryTypeReadonly || isTypeFixed}
            isRequired={isRequired}
            onTypeChanged={(type) =>
              onPrimaryTypeChanged?.(
                change((old) => ({
                  ...old,
                  primary_number: { type, value: '' },
                  ...(type === NO_ID_NEEDED && { secondary_numbers: [] }),
                })),
              )
            }
            onValueChanged={(number) =>
              onChange?.(
                change((old) => ({
                  ...old,
                  primary_number: { type: '', ...old.primary_number, value: number },
                })),
              )
            }
          />
        )}
        {!hasNoNumbers &&
          configSet
            .filter(({ id, _access }) => id !== NO_ID_NEEDED && _access?.view && secondary[id])
            .map((config) => (
              <SecondaryNationalIdNumberRow
                {...ofNumber}
                {...toRowErrors(errors?.[config.id])}
                key={config.id}
                isReadonly={ofNumber.isReadonly || readonlySecondaryTypes.includes(config.id)}
                config={config}
                value={secondary[config.id]?.value}
                isCanMask={!config._access?.masked}
                isNew={config.id === added}
                onChange={(type, number) =>
                  onChange?.(
                    changeSecondary((numbers) =>
                      numbers.map((old) => (old.type === type ? { type, value: number } : old)),
                    ),
                  )
                }
                onDeleteItem={(type) => {
                  // Set before the change, so that the effect finds it after the row has gone.
                  isDeleted.current = true;
                  onDeleteSecondaryNumber?.(
                    changeSecondary((numbers) => numbers.filter((old) => old.type !== type)),
                  );
                }}
              />
            ))}
      </div>
      {!ofNumber.isReadonly && !hasNoNumbers && (
        <div className="clear-margin-f">
          <ActionsPopover
            buttonRef={menuButton}
            label={localize('actions.add')}
            iconName="icon-plus"
            iconClasses="icon-field-dpd"
            ignorePaddingsMode="LEFT"
          >
            {addable.map(({ id, display_name }) => (
              <Button
                key={id}
                noPresetStyles
                label={display_name}
                onClick={() => {
                  // React batches both updates of this click, so the row is already marked as new
                  // when it first appears.
                  setAdded(id);
                  onChange?.(changeSecondary((numbers) => [...numbers, { type: id, value: '' }]));
                }}
              />
            ))}
          </ActionsPopover>
        </div>
      )}
    </>
  );
}

/**
 * Turns the errors of one kind into row props, with `error` renamed to `showError`.
 */
const toRowErrors = (part?: FieldErrorsMap[string]) => {
  const { error, ...texts } = describePartErrors(part);
  return { showError: error, ...texts };
};

/** All identity numbers of an employee: the primary one, and one of each further kind. */
export const AccountNationalIdNumbers = Object.assign(NumbersView, {
  displayName: 'AccountNationalIdNumbers',
  validate: checkNationalIdNumbers,
  // Checks one number without the rest of the record. A missing value is checked as '', and either
  // of the two props makes the number required.
  validateIndividualNationalIdNumber: ({
    type,
    value,
    props,
  }: Candidate<NationalIdNumbersCheckProps> & { type: string }) =>
    checkNationalIdNumber(
      { type, value: String(value ?? '') },
      Boolean(props.required || props.isRequired),
      props,
    ),
});
