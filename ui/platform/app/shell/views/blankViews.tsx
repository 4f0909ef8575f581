import { localize } from '@tovu/i18n';
import { EmptyNotice } from '../../../components/messages/EmptyNotice';
import { ComponentElementView } from './ComponentElementView';
import { showSpinner } from './featureArea';
import type { LoadableView } from './LoadableView';
import '../texts';

/** Shown if the user's menu has no page that could be the first screen. */
export const blank = ComponentElementView(<ChooseFromMenu />);

/** Shown while the classic site around the client is loading another page. */
export const loadingPage: LoadableView = { load: showSpinner, unload: () => {} };

function ChooseFromMenu() {
  return <EmptyNotice illustration="location">{localize('core.chooseFromMenu')}</EmptyNotice>;
}
