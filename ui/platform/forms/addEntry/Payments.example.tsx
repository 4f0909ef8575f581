/*
 * Shows the payment group in three states: editable, with errors, and disabled. `PaymentsForm`
 * holds the payments in its state, validates them on each render and passes the errors back to the
 * group through the field model.
 */
import { useState } from 'react';
import { buildFormErrors } from '../../components/formControls/control/formErrorUtils';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { AddEntryGroupContainer } from './AddEntryGroupContainer';
import type { AddEntryItem } from './addEntryTypes';
import { createEntry } from './createEntry';

interface PaymentsFormProps {
  count?: number;
  countryId?: string;
  isDisabled?: boolean;
  areErrorsShown?: boolean;
}

function PaymentsForm({
  count = 0,
  countryId = 'USA',
  isDisabled,
  areErrorsShown = false,
}: PaymentsFormProps) {
  // `count` and `countryId` shape only the initial payments; a later change of these props adds
  // none.
  const [value, setValue] = useState<readonly AddEntryItem[]>(() =>
    Array.from({ length: count }, () => createEntry([], countryId)),
  );
  // The validation and the group get the same props, so both apply the same rules.
  const props = { name: 'payments', countryId, isDebitCreditBalanced: true };
  const errors = buildFormErrors(AddEntryGroupContainer.validate({ items: value, props }));
  return (
    <>
      {areErrorsShown && (
        <InlineMessages isIncludeMargin>
          <InlineMessages.Validation errors={errors} />
        </InlineMessages>
      )}
      <AddEntryGroupContainer
        {...props}
        isDisabled={isDisabled}
        fieldModel={{ value, _display: { isErrorVisible: areErrorsShown, errors } }}
        onChange={setValue}
      />
    </>
  );
}

/** The account of "Harbor Savings" loads for three seconds, that of "Yard Workers’ Union" has a warning. */
export const Payments = () => <PaymentsForm count={1} />;

/**
 * The country alone doesn't switch to the Canadian labels, which depend on the page's address.
 */
export const WithErrors = () => <PaymentsForm count={1} countryId="CAN" areErrorsShown />;

export const ReadOnly = () => <PaymentsForm count={1} isDisabled />;
