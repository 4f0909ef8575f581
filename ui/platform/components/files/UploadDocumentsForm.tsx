/*
 * Renders the section in which files are chosen: one or two choosers, an employee lookup if asked
 * for, and the fields of each chosen file through ChosenDocuments. It keeps no state. A choice
 * goes to the owner through `onMultipleFilesSelection`, and appears here once the owner passes it
 * back in `files`. The FormControl around the fields reports to `handleFormChange`.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { capitalize } from '../../core/text/stringUtils';
import { FormControl, type FormControlProps } from '../formControls/control/FormControl';
import { EmployeeSingleSelectReportLookupControl } from '../lookupsReportBased/catalog/EmployeeReportLookups';
import { ChosenDocuments } from './ChosenDocuments';
import type { ChosenDocumentsProps } from './ChosenDocumentsProps';
import { FileInput } from './FileInput';
import type { FileChoice } from './files';
import './texts';

/**
 * Extends the props of ChosenDocuments: what the component doesn't take out by name is handed on
 * to it unchanged.
 */
export interface UploadDocumentsFormProps extends ChosenDocumentsProps {
  /**
   * Leaves just the section's title and an empty form, without choosers or fields.
   */
  isReadOnly?: boolean;
  /**
   * Not sufficient by itself: the lookup also waits for the first chosen file.
   */
  isShowEmployeeLookup?: boolean;
  /** The employee that the documents belong to. */
  employee?: object | null;
  onHandleEmployeeChange?: (employee?: object | null) => void;
  /**
   * Goes to the cloud drive's chooser, which is rendered only if `isUserAuthenticatedWithGoogle`
   * is set.
   */
  googleAuthToken?: string;
  /** Replaces the form's title, which isn't a button in spite of this name. */
  customUploadButtonLabel?: string;
  className?: string;
  chooseButtonTrackingId?: string;
  /** Called with whether all fields are valid. */
  handleFormChange?: FormControlProps['onChange'];
  /**
   * The choosers are given no value, so the owner has to combine a new choice with the files it
   * already has.
   */
  onMultipleFilesSelection?: (files: FileChoice, name?: string) => void;
}

/** A form for choosing files, with the fields that the service needs for each file. */
export function UploadDocumentsForm({
  isReadOnly,
  isShowEmployeeLookup,
  employee,
  onHandleEmployeeChange,
  googleAuthToken,
  customUploadButtonLabel,
  className,
  chooseButtonTrackingId,
  handleFormChange,
  onMultipleFilesSelection,
  hasDocuments,
  ...chosen
}: UploadDocumentsFormProps & { hasDocuments: boolean }) {
  // These are read from `chosen` rather than taken out of it, because ChosenDocuments needs them
  // too. The defaults apply to the local names, not to what is passed on.
  const { files = [], fileType, isUserAuthenticatedWithGoogle: hasDrive = false } = chosen;
  // The lookup is a required field, so it isn't put before the user while there is nothing to
  // upload.
  const isEmployeeShown = isShowEmployeeLookup && files.length > 0;
  // Shared by both choosers, so files from the computer and from the cloud drive reach the owner
  // through the same callback and under the same restriction of types.
  const chooser = {
    isHideLabel: true,
    isMultiple: true,
    fileType,
    chooseButtonTrackingId,
    onChange: onMultipleFilesSelection,
  };
  // An empty `customUploadButtonLabel` counts as none, because of `||`. The note that no file is
  // selected appears only without the cloud drive; with it, the list of allowed types is shown
  // instead.
  return (
    <div
      className={classNames('c-uploaded-files-popup__upload-file', hasDocuments && 'm-with-border')}
      data-test="upload-section"
    >
      <div className="c-uploaded-files-popup__section-title">
        <i className="icon icon-upload" aria-hidden="true" />
        {customUploadButtonLabel || localize('core.UPLOAD_DOCUMENT')}
      </div>
      <FormControl className="upload-form" onChange={handleFormChange}>
        {!isReadOnly && (
          <>
            <div
              className={classNames(
                'c-uploaded-files-content__choose-file',
                files.length > 0 && 'm-with-border',
                isShowEmployeeLookup && 'm-employee',
              )}
            >
              <div className={classNames('c-uploaded-files-popup__section-upload', className)}>
                <FileInput
                  {...chooser}
                  name="file"
                  buttonLabel={localize(hasDrive ? 'core.chooseFromComputer' : 'core.choose')}
                />
                {!hasDrive && !files.length && (
                  <span className="c-uploaded-files-popup__no-file">
                    {localize('core.noSelectedFile')}
                  </span>
                )}
                {hasDrive && (
                  <>
                    <FileInput
                      {...chooser}
                      name="chooseFromGoogleDrive"
                      buttonLabel={localize('core.chooseFromGoogleDrive')}
                      googleSheetsToken={googleAuthToken}
                      isUserAuthenticatedWithGoogle
                    />
                    <div className="c-uploaded-files-popup__file-name">
                      {localize('core.googleDriveAllowedFileTypes')}
                    </div>
                  </>
                )}
              </div>
            </div>
            {isEmployeeShown && (
              <EmployeeSingleSelectReportLookupControl
                name="employee"
                popupTitle={localize('core.employeeLookup')}
                label={capitalize(localize('core.employee'))}
                required
                value={employee}
                onChange={onHandleEmployeeChange}
              />
            )}
            <ChosenDocuments {...chosen} />
          </>
        )}
      </FormControl>
    </div>
  );
}
