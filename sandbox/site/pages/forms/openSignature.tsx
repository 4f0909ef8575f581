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

/** Opens a popup for a signature, which is then added to the field. */
export function openSignature(
  form: CustomForm,
  field: CustomFormField,
  onSigned: (form: CustomForm) => void,
) {
  const sign = () => signField(form, field.id).then(onSigned);
  /** Whether the external signature service has the document, and hasn't reported a result yet. */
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
          // Loads the form again at the session's end, by when the signature has been reported to the
          // service.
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
