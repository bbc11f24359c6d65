import { RootScreenRedirect } from '@/components/app-shell/RootScreenRedirect';

export default function EditNameScreen() {
  return <RootScreenRedirect name="edit-name" />;
}
