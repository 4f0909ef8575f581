import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { FileInput } from '../../../components/files/FileInput';
import { FileUpload } from '../../../components/files/FileUpload';
import { type FileChoice, getChosenName, listChosen } from '../../../components/files/files';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { FieldLabel } from '../FieldLabel';
import './texts';

/** A field for a file from the user's device, which is sent with the form. */
export const RenderFileInputComp = buildFieldComponent<FileChoice>({
  name: 'RenderFileInputComp',
  additions: [],
  isReadOnlyLabelPlain: true,
  Component: ({ input }) => (
    <div className="upload-form">
      <FileInput
        name="file"
        label={input.label}
        isHideLabel={!input.displayLabel}
        fileName={
          listChosen(input.value).map(getChosenName).join(', ') || localize('core.noSelectedFile')
        }
        required={input.required}
        disabled={input.disabled}
        error={input.error}
        errors={input.errors}
        onChange={input.onChange}
      />
    </div>
  ),
});

type UploadProps = ComponentProps<typeof FileUpload>;

/** A field for a document, which is uploaded as soon as the user has selected it. */
export const RenderFileUploadComp = buildFieldComponent<
  UploadProps['file'],
  Pick<
    UploadProps,
    'fileUploadPayload' | 'buttonLabel' | 'objectToDeleteTitle' | 'googleSheetsToken' | 'uploadType'
  >
>({
  name: 'RenderFileUploadComp',
  additions: [],
  isReadOnlyLabelPlain: true,
  Component: ({ input, settings, fieldModel }) => (
    <FieldParts fieldModel={fieldModel}>
      <FieldLabel input={input} />
      <FileUpload
        file={input.value}
        fileUploadPayload={settings.fileUploadPayload}
        buttonLabel={settings.buttonLabel}
        objectToDeleteTitle={settings.objectToDeleteTitle}
        googleSheetsToken={settings.googleSheetsToken}
        uploadType={settings.uploadType}
        isDisabled={input.disabled}
        // While the field is disabled, the uploaded document can't be deleted either.
        isReadOnly={input.disabled}
        onChangeFile={input.onChange}
      />
    </FieldParts>
  ),
});
