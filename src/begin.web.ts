// A browser runs this before the code of the screens has come (metro.config.js), and nothing here may need that code.
import '@/lib/platform/addressBar';
import '@/components/app-shell/beginAtHome';
// The requests of the start are sent while that code loads.
import '@/components/app-shell/prepareApp';
