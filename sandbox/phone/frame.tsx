import { createRoot } from 'react-dom/client';
import '../../ui/platform/components/styles/index.css';
import './frame.css';
import { Phone } from './Phone';
import { Switchboard } from './Switchboard';

// A window named "phone" simulates a phone. Here, only the iframe does, so this window has no name.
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
