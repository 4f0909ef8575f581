/*
 * Demonstrates the signature components with sample texts: a drawn signature with a preview of its
 * value, and two buttons that each open a popup.
 */
import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { BiometricElectronicSignaturePopup } from './BiometricElectronicSignaturePopup';
import { ElectronicSignaturePopup } from './ElectronicSignaturePopup';
import { WetSignature } from './WetSignature';

export function ByHand() {
  // Null until something is drawn, which also makes `isError` true from the start. The value is
  // base64 without a prefix, so the preview adds `data:image/png;base64,` to it.
  const [value, setValue] = useState<string | null>(null);
  return (
    <>
      <WetSignature
        label="Signature"
        value={value}
        onChange={setValue}
        isError={!value}
        errorClass="fld-error"
      />
      {value && <img src={`data:image/png;base64,${value}`} alt="What is sent" height={40} />}
    </>
  );
}

/**
 * Shared by both popups. The message is HTML, so its `<b>` shows as bold text.
 */
const TEXTS = {
  title: 'Travel policy',
  message:
    'I have read the policy, and book the train wherever it takes less than <b>five hours</b>.',
  // `ElectronicSignaturePopup` requires this callback, but the example has no use for the answer.
  successClb: () => {},
};

/** The popups use the signing method of the signed-in user. */
export const Popups = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap', gap: 12 }}>
    <StyledButton
      label="Sign"
      onClick={() =>
        ViewPopupService.showPopup({
          componentElement: (
            <BiometricElectronicSignaturePopup {...TEXTS} checkboxMessage="I agree to the policy" />
          ),
        })
      }
    />
    <StyledButton
      label="Type a signature"
      onClick={() =>
        ViewPopupService.showPopup({ componentElement: <ElectronicSignaturePopup {...TEXTS} /> })
      }
    />
  </div>
);
