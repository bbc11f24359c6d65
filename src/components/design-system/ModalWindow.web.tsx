import { Modal, type ModalProps } from 'react-native';

/**
 * Left to itself, the library takes a closed window away one step late. What its closing sets off would come first,
 * such as another dialog, and the focus would not find its way back.
 */
export function ModalWindow(props: ModalProps) {
  const leavesByItself = props.animationType === 'none' && !props.visible;
  return leavesByItself ? null : <Modal {...props} />;
}
