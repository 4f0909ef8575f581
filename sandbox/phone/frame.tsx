import { createRoot } from 'react-dom/client';
import '../../ui/platform/components/styles/index.css';
import './frame.css';
import { Phone } from './Phone';
import { Switchboard } from './Switchboard';

// The phone is in the frame below. This window may have been one before.
window.name = '';

const app = document.getElementById('_app');
if (app) {
  createRoot(app).render(
    <main className="sandbox">
      <Phone />
      <Switchboard />
    </main>,
  );
}
