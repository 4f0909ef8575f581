import { localize } from '@tovu/i18n';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import type {
  CustomForm,
  CustomFormField,
} from '../../../../ui/platform/forms/customForms/customFormTypes';
import { BiometricElectronicSignaturePopup } from '../../../../ui/platform/forms/signatures/BiometricElectronicSignaturePopup';
import { SIGNATURE_CONTEXT } from '../../../../ui/platform/forms/signatures/signatureConstants';
import { loadForm, signField } from '../../data/forms';
import './texts';

/** Asks for a signature, and puts it into its box. */
export function openSignature(
  form: CustomForm,
  field: CustomFormField,
  onSigned: (form: CustomForm) => void,
) {
  const sign = () => signField(form, field.id).then(onSigned);
  /** The outside service has the document, and we haven't heard how that ended. */
  let isOutside = false;
  ViewPopupService.showPopup({
    id: 'form-signature',
    componentElement: (
      <BiometricElectronicSignaturePopup
        title={form.name}
        message={localize('site.forms.truth')}
        signkey={field.signature_key}
        signatureContext={SIGNATURE_CONTEXT.CUSTOM_FORM_FIELD}
        objectId={field.id}
        successClb={sign}
        docusignConfig={{
          onEnvelopeCreated: () => {
            isOutside = true;
          },
          // The outside service has told ours by then.
          onSigningSessionEnd: async (status) => {
            if (status === 'success') onSigned(await loadForm());
            isOutside = false;
          },
        }}
        onCancel={() => {
          if (isOutside) loadForm().then(onSigned, () => {});
        }}
      />
    ),
  });
}
