/*
 * Prepares the client's platform for the gallery and then renders it into the page for a given
 * user. The user's record goes in first, then the company's feature toggles are set on top of it,
 * and the rendering comes last so that components find both in place. The gallery's settings
 * decide whether the toggles for the modern look are included.
 */
import { User, type UserRecord } from '@tovu/runtime';
import { createRoot } from 'react-dom/client';
import { connectDialogs } from '../../ui/platform/app/shell/dialogs/connectDialogs';
import { followOutsideLinks } from '../../ui/platform/core/navigation/outsideLinks';
import { Device } from '../../ui/platform/core/shell/Device';
import { SessionTransform } from '../../ui/platform/core/user/SessionTransform';
import { fillSlots } from '../../ui/start/fillSlots';
import '../../ui/platform/components/styles/index.css';
import { markOlderLook } from '../../ui/platform/components/styles/markOlderLook';
import { installRecognizer } from '../speech/SandboxRecognizer';
import { Gallery } from './Gallery';
import { settings } from './gallerySettings';

const FEATURES = [
  'AI_AGENTS',
  'NAVIX_AI_GLOBAL_PANEL_BUTTON',
  'NAVIX_AI_ENABLE_IMAGE_PASTE',
  'COST_CENTER_MULTI_ROOT_SELECTION_ENABLED',
];
const MODERN_LOOK = [
  'ENABLE_VISUAL_REFRESH_STYLES',
  'ENABLE_INLINE_MESSAGES_STYLES',
  'DOZURURERURER_VISUAL_REFRESH',
  'REPORTS_UI_MODERNIZATION',
  'REPORTS_UI_MODERNIZATION_R102',
  'REPORTS_UI_MODERNIZATION_R104',
  'REPORTS_UI_MODERNIZATION_R105',
  'REPORTS_ACTIONS_MENU',
];

export function startGallery(user: UserRecord) {
  Device.start();
  followOutsideLinks();
  connectDialogs();
  fillSlots();
  installRecognizer();
  SessionTransform.user(user);
  // Every setting but "classic" gives the modern look.
  const look = settings.buttons === 'classic' ? [] : MODERN_LOOK;
  // Replaces the company's whole list of toggles but keeps its other fields, so the user has to be
  // set before.
  User.set({ company: { ...User.company, toggles: [...FEATURES, ...look] } });
  markOlderLook();
  const app = document.getElementById('_app');
  if (app) createRoot(app).render(<Gallery />);
}
