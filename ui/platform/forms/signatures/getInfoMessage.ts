/*
 * Picks the popup's message by priority: the acknowledgment, then the biometric warning, then the
 * text for the configured method. An empty acknowledgment falls back to the default text; without
 * a config the last step gives `undefined`.
 */
import { localize } from '@tovu/i18n';
import type { SignatureConfig } from './SignatureConfigTransformer';
import { SIGNATURE_POPUP_DEFAULTS } from './signaturePopupParts';
import './texts';

interface Situation {
  config?: SignatureConfig;
  displayAcknowledgment?: boolean;
  acknowledgment?: string;
  isBiometric: boolean;
}

/** The message at the top of a signature popup, as markup. */
export function getInfoMessage({
  config,
  displayAcknowledgment,
  acknowledgment,
  isBiometric,
}: Situation) {
  if (displayAcknowledgment) return acknowledgment || SIGNATURE_POPUP_DEFAULTS.acknowledgmentText;
  if (isBiometric) return localize('core.biometricSignWarningMessage');
  return config?.type === 'WET' ? localize('core.useWetSignatureMsgTop') : config?.warnMsg;
}
