// The router reads the address as it loads.
import '@/lib/platform/address-bar';
import '@/components/app-shell/beginAtHome';
