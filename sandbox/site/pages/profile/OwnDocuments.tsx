import { localize } from '@tovu/i18n';
import { type ComponentProps, useState } from 'react';
import { showActionPopup } from '../../../../ui/platform/components/employeeLinks/quickLinks/showActionPopup';
import type { BasicReportContext } from '../../../../ui/platform/components/lookupsReportBased/common/reportContract';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import { FormReport } from '../../../../ui/platform/reportsFramework/report/FormReport';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import './texts';

const EDIT_DOCUMENT_POPUP = 'EDIT_DOCUMENT_POPUP';

/** The list of the person's documents, which adds one and edits those that are ticked. */
export function OwnDocuments(props: ComponentProps<typeof FormReport>) {
  const [buttons] = useState(buildButtons);
  return <FormReport {...props} buttons={buttons} />;
}

const buildButtons = () => [
  {
    id: 'add',
    isStatic: true,
    isIcon: false,
    component: ListPageActionHelper.buildButton({
      label: localize('site.profile.addDocument'),
      onClick: ({ reportContext }) => openDocuments(reportContext),
    }),
  },
  {
    id: 'edit',
    isStatic: true,
    isIcon: false,
    component: ListPageActionHelper.buildButton({
      label: localize('site.profile.editDocuments'),
      isForSelection: true,
      onClick: ({ reportContext }) =>
        openDocuments(reportContext, reportContext.getRowSelection().getSelectedRows().map(Number)),
    }),
  },
];

function openDocuments(report: BasicReportContext, documentIds?: number[]) {
  const refresh = () => {
    report.clearSelection();
    report.refreshReport().catch(console.error);
  };
  const loadPopup = async () => {
    const { EditDocumentPopupContainer } = await loadPart(
      import('../../../../ui/platform/app/common/popups/documents/edit/EditDocumentPopupContainer'),
    );
    return (
      <EditDocumentPopupContainer
        fileType="GENERAL"
        documentIds={documentIds}
        onSuccessSave={refresh}
      />
    );
  };
  showActionPopup(EDIT_DOCUMENT_POPUP, loadPopup(), localize('site.profile.documents'));
}
