import type english from '../en/permissions';

/** Why the app asks for something, as an iPhone says it. Only the build reads this. */
export default {
  calendar: 'Guardar suas consultas também no calendário do telefone.',
  NSCameraUsageDescription: 'Tirar fotos para o seu diário.',
  NSPhotoLibraryUsageDescription: 'Escolher fotos para o seu diário.',
  NSPhotoLibraryAddUsageDescription: 'Guardar imagens do seu diário entre suas fotos.',
  NSContactsUsageDescription: 'Adicionar alguém que você conhece à sua rede de apoio.',
  NSFaceIDUsageDescription: 'Desbloquear seu diário.',
  NSHealthShareUsageDescription: 'Preencher seu diário com o que seu telefone já sabe, como seu sono.',
  NSHealthUpdateUsageDescription: 'Seu diário lê seus dados de saúde e não muda nada neles.',
} satisfies Partial<typeof english>;
