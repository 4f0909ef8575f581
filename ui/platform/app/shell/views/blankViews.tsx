import { localize } from '@tovu/i18n';
import { EmptyNotice } from '../../../components/messages/EmptyNotice';
import { ComponentElementView } from './ComponentElementView';
import { showSpinner } from './featureArea';
import type { LoadableView } from './LoadableView';
import '../texts';

/** For a person whose menu names no page to begin with. */
export const blank = ComponentElementView(<ChooseFromMenu />);

/** For the time in which the host around the client is busy with something else. */
export const loadingPage: LoadableView = { load: showSpinner, unload: () => {} };

function ChooseFromMenu() {
  return <EmptyNotice illustration="location">{localize('core.chooseFromMenu')}</EmptyNotice>;
}
