import { PhoneNumberView, type PhoneNumberViewProps } from './PhoneNumberView';
import { NO_PHONE, PHONE_TYPE, type PhoneNumbers } from './phoneNumbers';

export interface PhoneNumberContainerProps
  extends Omit<PhoneNumberViewProps, 'phoneData' | 'onPhoneChange'> {
  value?: PhoneNumbers | null;
  onChange?: (value: PhoneNumbers) => void;
}

/** The phone numbers of an employee, one of which is preferred. `onChange` receives all of them. */
export function PhoneNumberContainer({ value, onChange, ...ofView }: PhoneNumberContainerProps) {
  const phones = value ?? {};
  return (
    <PhoneNumberView
      {...ofView}
      phoneData={phones}
      onPhoneChange={(type, field, part) => {
        const changed = { ...(phones[type] ?? NO_PHONE), [field]: part };
        onChange?.({ ...phones, ...(field === 'primary' && unmark(phones)), [type]: changed });
      }}
    />
  );
}
PhoneNumberContainer.displayName = 'PhoneNumberContainer';

/** All phone numbers, with none of them preferred. */
const unmark = (phones: PhoneNumbers): PhoneNumbers =>
  Object.fromEntries(
    Object.values(PHONE_TYPE).map((type) => [
      type,
      { ...(phones[type] ?? NO_PHONE), primary: false },
    ]),
  );
