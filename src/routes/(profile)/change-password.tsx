import { RootScreenRedirect } from '@/components/app-shell/RootScreenRedirect';

export default function ChangePasswordScreen() {
  return <RootScreenRedirect name="change-password" />;
}
