import { localize } from '@tovu/i18n';
import { messageModals } from '../../components/modals/messageModals';
import { progressModals } from '../../components/modals/progressModals';
import { explainFailure } from '../../core/http/explainFailure';
import './texts';

/** In ms. For shorter exports, a progress dialog would only flash up. */
const PROGRESS_DELAY = 500;

/** Shows a progress dialog if an export or print takes long, and the reason if it fails. */
export async function followExport(work: Promise<unknown>) {
  let close = () => {};
  const opening = setTimeout(() => {
    const content = localize('insights_explorer.exporting');
    close = progressModals.progress({ title: localize('core.export'), content });
  }, PROGRESS_DELAY);
  const end = () => {
    clearTimeout(opening);
    close();
  };
  try {
    await work;
    end();
  } catch (error) {
    end();
    console.error(error);
    const content = explainFailure(error, localize('insights_explorer.exportFailed')).join(' ');
    messageModals.error({ content });
  }
}
