import { localize } from '@tovu/i18n';
import { lazy } from 'react';
import { Spinner } from '../../../../ui/platform/components/display/Spinner';
import { showActionPopup } from '../../../../ui/platform/components/employeeLinks/quickLinks/showActionPopup';
import type { ReportContext } from '../../../../ui/platform/components/lookupsReportBased/common/reportContract';
import { onDemand } from '../../../../ui/platform/core/react/onDemand';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import { FormModel } from '../../../../ui/platform/forms/models';
import type { FormNode } from '../../../../ui/platform/forms/pageModel';
import { ReportWidgetModel } from '../../../../ui/platform/forms/ReportWidgetModel';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { createDepotConfig, type DepotHistory, toStoredDepots } from './depots';
import './texts';

/** Adds to what the service describes the parts of it that are code. */
export function completeProfile(tree: FormNode) {
  const form = new FormModel(tree)
    .updateField('depot', (field) =>
      field
        .updateUiTypeProps({ renderConfig: createDepotConfig(field.getUiTypeProps()?.depots) })
        .setOnConvertToPayload((depot) => ({ depot: toStoredDepots(depot as DepotHistory) })),
    )
    .updateField('national_id_numbers', (field) => {
      const types = field.getUiTypeProps()?.configSet as readonly object[];
      // To need none is an answer here.
      const configSet = Object.assign([...types], { isNoIdNeededEnabled: true });
      return field.updateUiTypeProps({ configSet });
    });
  const documents = form.getChild('documents');
  if (documents instanceof ReportWidgetModel) {
    const settings = {
      ...documents.getUiTypeProps(),
      embeddedReport: EmbeddedReport,
      buttons: buildButtons(),
    };
    form.setChild(documents.setUiTypeProps(settings));
  }
  return form.toPlainObject();
}

/** Large, and below all fields: these don't wait for it. */
const EmbeddedReport = onDemand(
  async () =>
    (await loadPart(import('../../../../ui/platform/fluentForms/listPages/EmbeddedReport')))
      .EmbeddedReport,
  () => <Spinner />,
);

const EDIT_DOCUMENT_POPUP = 'EDIT_DOCUMENT_POPUP';

const EditDocument = lazy(async () => {
  const part = await loadPart(
    import('../../../../ui/platform/app/common/popups/documents/edit/EditDocumentPopupContainer'),
  );
  return { default: part.EditDocumentPopupContainer };
});

function openDocuments(report: ReportContext, documentIds?: number[]) {
  const refresh = () => {
    report.clearSelection();
    report.refreshReport().catch(console.error);
  };
  showActionPopup(
    EDIT_DOCUMENT_POPUP,
    <EditDocument fileType="GENERAL" documentIds={documentIds} onSuccessSave={refresh} />,
    localize('site.profile.documents'),
  );
}

const buildButtons = () => [
  ListPageActionHelper.buildButton({
    label: localize('site.profile.addDocument'),
    isPrimary: false,
    onClick: ({ reportContext }) => openDocuments(reportContext),
  }),
  ListPageActionHelper.buildButton({
    label: localize('site.profile.editDocuments'),
    isForSelection: true,
    onClick: ({ reportContext }) =>
      openDocuments(reportContext, reportContext.getRowSelection().getSelectedRows().map(Number)),
  }),
];
