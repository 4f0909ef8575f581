import { createRoot } from 'react-dom/client';
import '../../ui/platform/components/styles/index.css';
import './frame.css';
import { Phone } from './Phone';
import { Switchboard } from './Switchboard';

// The simulated shell goes by this name, which a window keeps from page to page.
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
