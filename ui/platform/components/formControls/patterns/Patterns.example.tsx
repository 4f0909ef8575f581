/*
 * Shows pattern fields in their various states, such as hidden, required, wrong, disabled and
 * read-only. Each field keeps its own text, so the examples can be typed in.
 */
import { useState } from 'react';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { PatternInput, type PatternInputProps } from './PatternInput';

/**
 * The value is only the initial text. Later changes go through onChange into the state and back
 * into the field.
 */
function Identity({ value = '', ...props }: PatternInputProps) {
  const [text, setText] = useState(value);
  return <PatternInput {...props} value={text} onChange={setText} />;
}

const SSN = '000-00-0000';
/**
 * Letters and digits fill the places and the spaces are fixed: AB123456C is shown as AB 12 34 56
 * C.
 */
const NIN = 'AA 00 00 00 A';
const hidden = { enabled: true, canMask: true };

export const IdentityNumbers = () => (
  <LayoutColumns isForm noPadding>
    <Identity label="Social security number" pattern={SSN} value="123456789" masking={hidden} />
    <Identity
      label="Citizen number"
      pattern="000 000 000"
      placeholder="999 999 999"
      masking={{ ...hidden, isMaskingEnabledOnBlur: true }}
      required
    />
    <Identity label="National insurance" pattern={NIN} value="AB123456C" />
    <Identity label="Partner" pattern={SSN} value="*****4821" masking={{ enabled: true }} />
    <Identity
      label="Tax file number"
      pattern="000 000 000"
      value="12"
      error
      errors={['Nine digits']}
      isErrorIconShown
    />
    <Identity label="Former number" pattern={NIN} value="QQ123456A" masking={hidden} disabled />
    <Identity label="Kept on file" pattern={SSN} value="987654321" masking={hidden} isReadOnly />
  </LayoutColumns>
);
