import { localize } from '@tovu/i18n';
import { type ComponentProps, lazy } from 'react';
import { showActionPopup } from '../../../../ui/platform/components/employeeLinks/quickLinks/showActionPopup';
import type { ReportContext } from '../../../../ui/platform/components/lookupsReportBased/common/reportContract';
import type { EmbeddedReport } from '../../../../ui/platform/fluentForms/listPages/EmbeddedReport';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import { FormModel } from '../../../../ui/platform/forms/models';
import type { FormNode } from '../../../../ui/platform/forms/pageModel';
import { ReportWidgetModel } from '../../../../ui/platform/forms/ReportWidgetModel';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { deepEqual, isObject } from '../../../../ui/platform/runtime/objects/objectUtils';
import { Loaded } from '../../parts/Loaded';
import { createDepotConfig, toStoredDepots } from './depots';
import './texts';

/** Adds to what the service describes the parts of it that are code. */
export function completeProfile(tree: FormNode) {
  const form = new FormModel(tree);
  for (const [name, value] of Object.entries(form.toValues())) {
    // Values of several parts are made anew with each change, even if it brings the old ones back.
    if (isObject(value)) form.updateField(name, (field) => field.setOnCheckIsDirty(isOther));
  }
  form
    .updateField('depot', (field) =>
      field
        .updateUiTypeProps({ renderConfig: createDepotConfig(field.getUiTypeProps()?.depots) })
        .setOnCheckIsDirty((depots, old) => isOther(toStoredDepots(depots), toStoredDepots(old)))
        .setOnConvertToPayload((depots) => ({ depot: toStoredDepots(depots) })),
    )
    .updateField('national_id_numbers', (field) => {
      const { configSet: types = [] } = (field.getUiTypeProps() ?? {}) as { configSet?: object[] };
      // To need none is an answer here.
      const configSet = Object.assign([...types], { isNoIdNeededEnabled: true });
      return field.updateUiTypeProps({ configSet });
    });
  const documents = form.getChild('documents');
  if (documents instanceof ReportWidgetModel) {
    const settings = {
      ...documents.getUiTypeProps(),
      embeddedReport: DocumentsReport,
      buttons: buildButtons(),
    };
    form.setChild(documents.setUiTypeProps(settings));
  }
  return form.toPlainObject();
}

const isOther = (value: unknown, old: unknown) => !deepEqual(value, old);

const loadReport = () =>
  loadPart(import('../../../../ui/platform/fluentForms/listPages/EmbeddedReport'));

/** Large, and below all fields: these don't wait for it. */
const DocumentsReport = (props: ComponentProps<typeof EmbeddedReport>) => (
  <Loaded load={loadReport}>{(part) => <part.EmbeddedReport {...props} />}</Loaded>
);

const EDIT_DOCUMENT_POPUP = 'EDIT_DOCUMENT_POPUP';

function openDocuments(report: ReportContext, documentIds?: number[]) {
  const loading = loadPart(
    import('../../../../ui/platform/app/common/popups/documents/edit/EditDocumentPopupContainer'),
  );
  const EditDocument = lazy(async () => ({ default: (await loading).EditDocumentPopupContainer }));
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
