import { User, type UserRecord } from '@tovu/runtime';
import { createRoot } from 'react-dom/client';
import { connectDialogs } from '../../ui/platform/app/shell/dialogs/connectDialogs';
import { addTexts } from '../../ui/platform/core/i18n/addTexts';
import type { Texts } from '../../ui/platform/core/i18n/localize';
import { Device } from '../../ui/platform/core/shell/Device';
import { SessionTransform } from '../../ui/platform/core/user/SessionTransform';
import '../../ui/platform/components/styles/index.css';
import { Gallery } from './Gallery';
import { settings } from './gallerySettings';

const texts = import.meta.glob<{ texts: Texts }>('/ui/**/texts.ts', { eager: true });

const MODERN_LOOK = ['ENABLE_VISUAL_REFRESH_STYLES', 'ENABLE_INLINE_MESSAGES_STYLES'];

export function startGallery(user: UserRecord) {
  addTexts(...Object.values(texts).map((module) => module.texts));
  Device.start();
  connectDialogs();
  SessionTransform.user(user);
  const toggles = settings.buttons === 'classic' ? [] : MODERN_LOOK;
  User.set({ company: { ...User.company, toggles } });
  const app = document.getElementById('_app');
  if (app) createRoot(app).render(<Gallery />);
}
