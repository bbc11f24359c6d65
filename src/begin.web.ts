// A browser runs this before the code of the screens has come (metro.config.js), and nothing here may need that code.
import '@/lib/platform/addressBar';
import '@/components/app-shell/beginAtHome';
// The start's questions travel beside that code.
import '@/components/app-shell/prepareApp';
