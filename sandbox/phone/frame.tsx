import { createRoot } from 'react-dom/client';
import '../../ui/platform/components/styles/index.css';
import './frame.css';
import { Phone } from './Phone';
import { Switchboard } from './Switchboard';

// Removes a phone's name that an earlier page has set, since only the frame below is a phone.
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
